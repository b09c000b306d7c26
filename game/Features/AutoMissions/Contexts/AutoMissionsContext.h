#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/AutoMissions/Contexts/AbstractAutoMissionsContext.h"
#include "game/Input/BlockContext.h"

namespace vantor::hintarrow {
class HintArrowContext;
}

namespace vantor::ui {
class WindowUIContext;
}

namespace vantor::automissions {

class AutoMissionOverviewWindowContext;

// The missions on offer and in progress, as the HQ shows them.
class AutoMissionsContext : public AbstractAutoMissionsContext {
 public:
  AutoMissionsContext();
  AutoMissionsContext(Ptr<hintarrow::HintArrowContext> hintArrow, Ptr<input::BlockContext> block, Ptr<ui::WindowUIContext> ui);
  ~AutoMissionsContext() override;

  Ref<AutoMissionOverviewWindowContext> ParentContext;

  Ptr<hintarrow::HintArrowContext> HintArrow;
  Ptr<input::BlockContext> Block;
  Ptr<ui::WindowUIContext> UI;
  Collection<int> EmptyMissions;  // a placeholder for each free slot
  Property<int> MissionsCount;
  Property<int> StartableCount;  // those that could begin now
  Property<bool> HidePanel{true}, IsScrollable{true}, IsDeleteAutoMissionButtonInteractable{true};

  void Update(float seconds) override;
  void OnSelect(const Ptr<AutoMissionContext>& mission) override;
  FIELDS_IN_SOURCE(AutoMissionsContext)

 protected:
  void SetEventListeners() override;
  void OnMissionsChanged() override;

 private:
  void SelectFirstAutoMission();
  void KeepOneSelected();
  void CreateEmptyMissionsSlots();
  void CloseWindow();
  void OnClaimAllFinishedMissions();
  void OnInsufficientUnits(int entityId);
  void OnNotConnectedToStreet();
  void OnShrinkList(bool shrink) { HidePanel = !shrink; }
  void OnSetDeleteInteractable(bool isInteractable) { IsDeleteAutoMissionButtonInteractable = isInteractable; }
  void OnSetScrollable(bool isScrollable) { IsScrollable = isScrollable; }
};

}  // namespace vantor::automissions
