#pragma once
#include "engine/Widgets/WidgetBindings.h"

namespace vantor::toolbox {

// Moves its object to that of an entity whenever the bound id changes.
class AnchorToEntityPositionBinding : public NumericBinding {
 public:
  FIELDS(AnchorToEntityPositionBinding, BASE(NumericBinding))

 protected:
  void ApplyNewValue(double entityId) override;
};

// Shows or hides a menu that several items share.
class PopupMenuParentPanel : public ActiveBinding {
 public:
  Ref<SceneObject> MenuContent;

  void ShowPopupMenu(const Widget& beside);
  FIELDS(PopupMenuParentPanel, BASE(ActiveBinding), MenuContent)
};

// Moves the shared menu to its own widget when the bound flag turns true.
class PopupMenuPositioner : public BooleanBinding {
 public:
  Ref<PopupMenuParentPanel> ParentPanel;

  void OnWake() override;
  FIELDS(PopupMenuPositioner, BASE(BooleanBinding), ParentPanel)

 protected:
  void ApplyNewValue(bool value) override;

 private:
  bool visible = false;
};

}  // namespace vantor::toolbox
