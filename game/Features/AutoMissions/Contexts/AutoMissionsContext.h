#pragma once
#include "game/Features/AutoMissions/Contexts/AbstractAutoMissionsContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Input/BlockContext.h"

namespace vantor::automissions {

class AutoMissionOverviewWindowContext;

// The missions on offer and on their way, as the HQ shows them.
class AutoMissionsContext : public AbstractAutoMissionsContext {
 public:
  explicit AutoMissionsContext(Ptr<hintarrow::HintArrowContext> hintArrow = nullptr, Ptr<input::BlockContext> block = nullptr);

  Ref<AutoMissionOverviewWindowContext> ParentContext;

  Ptr<hintarrow::HintArrowContext> HintArrow;
  Ptr<input::BlockContext> Block;
  Collection<int> EmptyMissions;  // a placeholder for each free slot
  Property<int> MissionsCount;
  Property<bool> HidePanel{true}, IsScrollable{true}, IsDeleteAutoMissionButtonInteractable{true};

  void OnSelect(const Ptr<AutoMissionContext>& mission) override;
  FIELDS(AutoMissionsContext, BASE(AbstractAutoMissionsContext), HintArrow, Block, EmptyMissions, MissionsCount, HidePanel, IsScrollable,
         IsDeleteAutoMissionButtonInteractable)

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
