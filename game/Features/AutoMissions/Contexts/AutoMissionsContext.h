#pragma once
#include "game/Features/AutoMissions/Contexts/AutoMissionContext.h"
#include "game/Features/AutoMissions/Contexts/CancelLoansContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"

namespace vantor::automissions {

// What all lists of missions have.
class AbstractAutoMissionsContext : public GameContext {
 public:
  Collection<Ptr<AutoMissionContext>> Missions;
  Property<Ptr<AutoMissionContext>> SelectedMission;
  Property<Ptr<CancelLoansContext>> SelectedLoan;
  Property<bool> Selected;
  FIELDS(AbstractAutoMissionsContext, BASE(GameContext), Missions, SelectedMission, SelectedLoan, Selected)
};

// The missions on offer and on their way.
class AutoMissionsContext : public AbstractAutoMissionsContext {
 public:
  explicit AutoMissionsContext(Ptr<hintarrow::HintArrowContext> hintArrow = nullptr) : HintArrow(std::move(hintArrow)) {}

  int PlayerEntityId = 0;

  Ptr<hintarrow::HintArrowContext> HintArrow;
  Collection<Ptr<AutoMissionContext>> RunningMissions, DeletedMissions;
  Collection<int> EmptyMissions;  // a place holder for each free place
  Property<int> MissionsCount;

  Property<float> RectTranformHeight{253.6f}, ScollbarValue, ScollbarSize;
  Property<bool> HidePanel{true}, IsScrollable{true}, IsDeleteAutoMissionButtonInteractable{true};
  FIELDS(AutoMissionsContext, BASE(AbstractAutoMissionsContext), HintArrow, RunningMissions, DeletedMissions, EmptyMissions, MissionsCount,
         RectTranformHeight, ScollbarValue, ScollbarSize, HidePanel, IsScrollable, IsDeleteAutoMissionButtonInteractable)
};

}  // namespace vantor::automissions
