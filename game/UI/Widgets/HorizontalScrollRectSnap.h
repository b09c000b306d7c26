#pragma once
#include "engine/Binding/ItemsBinding.h"
#include "engine/Widgets/ScrollView.h"
#include "game/Shell/GameContext.h"

namespace vantor::ui {

class HorizontalScrollRectSnap;

// An item of a carousel. Its page mark shows whether it is in view, and brings it there.
class SnapItemContext : public GameContext {
 public:
  Property<bool> IsSnapped;
  Ref<HorizontalScrollRectSnap> Carousel;

  void OnSnapToTarget();
  FIELDS(SnapItemContext, BASE(GameContext), IsSnapped, OnSnapToTarget)
};

// Makes a carousel of the horizontal ScrollView around it: it snaps to whole items, and advances automatically.
class HorizontalScrollRectSnap : public ItemsBinding {
 public:
  float SnapSpeed = 10;
  float AutoChangeTime = 0;  // real seconds; 0: never

  void OnSnapToTarget(const Ptr<Context>& item);

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(HorizontalScrollRectSnap, BASE(ItemsBinding), SnapSpeed, AutoChangeTime)

 protected:
  void CreateItem(const Ptr<Context>& item) override;
  void RemoveItem(const Ptr<Context>& item) override;

 private:
  void OnDragBegan() { SetDragged(true); }
  void OnDragEnded() { SetDragged(false); }
  void SetDragged(bool isDraggedNow);

  Ref<ScrollView> view;
  std::vector<Ptr<Context>> items;
  int target = -1;  // the item to go to
  float timer = 0;  // time since the last interaction
  bool isDragged = false;
};

}  // namespace vantor::ui
