#include "game/Features/Tutorial/Lessons/TutorialStep04.h"

#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/AutoMissions/Systems/AutoMissionSystem.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Input/Events/BlockEvent.h"

namespace vantor::tutorial {

using automissions::AutoMissionSystem;
using constructions::ConstructionAction;
using constructions::ConstructionEvent;
using enum TutorialStepEvent;
using enum HintId;

static constexpr glm::vec3 towCarDepotView{-10.49619f, 50, 14.91839f};

// The depot appears on the last free site along the first street, but may stand beside any street.
std::span<const DepotLesson::Purchase> TutorialStep04::GetPurchases() const {
  static const Purchase purchases[] = {
      {BuiltDepots::TowCar, TutorialStep04_01, TutorialStep04_01_0, TutorialStep04_01_00, {165, 115}, FacingTheStreet, false}};
  return purchases;
}

void TutorialStep04::CreateSubSteps() {
  using enum TutorialEvent;
  AddSubStep(TutorialStep04_00, EndSupervisorHint, &TutorialStep04::Welcome);
  AddSubStep(TutorialStep04_01, AWDepotIsChoosed, [this] { AskToBuy(BuiltDepots::TowCar, TutorialStep04_TUT_022); });
  AddSubStep(TutorialStep04_01_0, building::BuildingContextMenuEvent::OnBuildConfirm, Placing(towCarDepotView, TutorialStep02_TUT_010_C));
  AddSubStep(TutorialStep04_01_00, building::BuildEvent::ConstructionStarted, &TutorialStep04::EndPurchase);
  AddSubStep(TutorialStep04_01_01, AWDepotIsConnectedToStreet, &TutorialStep04::WaitForConnection);
  AddDepotWait({BuiltDepots::TowCar, "T_CAR_AW", TutorialStep04_02, TutorialStep04_X, TutorialStep04_TUT_023, AWBuilt,
                PlayerPromptToSpeedUpBuildAW, PlayerSpeedsUpBuildAW});

  AddSubStep(TutorialStep04_03_A, EndSupervisorHint, &TutorialStep04::ExplainErrands);
  AddSubStep(TutorialStep04_03, AutoAlarmOpen, &TutorialStep04::AskToOpenErrands);
  AddSubStep(TutorialStep04_04, automissions::AutoMissionAction::Start, &TutorialStep04::AskToStartErrand);
  AddSubStep(TutorialStep04_04_A, EndSupervisorHint, &TutorialStep04::ExplainReward);

  AddSubStep(TutorialStep04_04_B, Hud::RequestTutorialEvent, &TutorialStep04::RequestOperation);
  AddMapVisit({TutorialStep04_05, TutorialStep04_06, TutorialStep04_TUT_026, TutorialStep04_TUT_027});
}

TutorialStepEvent TutorialStep04::GetResumePoint(TutorialStepEvent stored) const {
  if (!IsPlaced(BuiltDepots::TowCar)) return TutorialStep04_00;
  for (const auto point : {TutorialStep04_04_B, TutorialStep04_04_A, TutorialStep04_03_A})
    if (Depots->Finished.contains(BuiltDepots::TowCar) && GetProgressById(stored) >= GetProgressById(point)) return point;
  return TutorialStep04_02;
}

void TutorialStep04::SetEventListeners() {
  DepotLesson::SetEventListeners();
  Listen(ConstructionEvent::ResponseAllConnectedToExit, &TutorialStep04::OnConnectionChecked);
  Listen(TutorialEvent::AutoMissionSelected, &TutorialStep04::OnErrandSelected);
  Listen(TutorialEvent::AutoMissionDeselected, &TutorialStep04::OnOtherErrandSelected);
  Listen(TutorialStep04_06, &TutorialStep04::OnMapOpened);
}

// --- The depot

void TutorialStep04::Welcome() {
  SaveProgress();
  LockHq();
  ShowHint(TutorialStep04_TUT_021);
  RemoveEvents({TutorialState::MissionName01, TutorialState::MissionName02});
}

void TutorialStep04::WaitForConnection() {
  SaveProgress();
  LockHq();
  PointAt({});
  Queue(ConstructionEvent::RequestAllConnectetToExit);
}

void TutorialStep04::OnConnectionChecked(bool areConnected) {
  if (!IsInStep(TutorialStep04_01_01)) return;
  if (areConnected)
    Queue(TutorialEvent::AWDepotIsConnectedToStreet);
  else
    AskToReconnect();
}

// --- The errand

void TutorialStep04::ExplainErrands() {
  SaveProgress();
  LockHq();
  ShowHint(TutorialStep04_TUT_024);
  Fire(TutorialEvent::RequestTutorialAutoEvent);
}

void TutorialStep04::AskToOpenErrands() {
  if (!AutoMissionSystem::Instance->IsAutoMissionStartable(TutorialErrand)) return GoToStep(TutorialStep04_04_A);
  LockHq({Hud::SetAutoMissionInteractable});
  LockErrandWindow(false);
  Fire(TutorialEvent::SetAutoMissionScrollable, false);
  ShowHint(TutorialStep04_TUT_024_A);
  PointAt(HintArrowEvents::ShowAOPHintArrow);
}

void TutorialStep04::AskToStartErrand() {
  if (!AutoMissionSystem::Instance->IsAutoMissionStartable(TutorialErrand)) return GoToStep(TutorialStep04_04_A);
  LockErrandWindow(true);
  HideHint();
  PointAtErrand();
}

void TutorialStep04::ExplainReward() {
  SaveProgress();
  LockHq();
  LockErrandWindow(false);
  PointAt({});
  ShowHint(TutorialStep04_TUT_025);
}

void TutorialStep04::LockErrandWindow(bool isLocked) {
  Fire(Hud::SetDeleteAutoMissionInteractable, !isLocked);
  Fire(input::BlockEvent::BlockAutomission, isLocked);
  Fire(input::BlockEvent::BlockAutomissionAcceptButton, false);
}

void TutorialStep04::OnFallBackToStep() {
  DepotLesson::OnFallBackToStep();
  if (IsInStep(TutorialStep04_04)) GoToStep(TutorialStep04_03);
}

void TutorialStep04::OnErrandChosen(bool isRightOne) {
  isErrandChosen = isRightOne;
  PointAtErrand();
}

void TutorialStep04::PointAtErrand() {
  if (IsInStep(TutorialStep04_04))
    PointAt(isErrandChosen ? EventWith<bool>(HintArrowEvents::ShowAEStartArrow) : HintArrowEvents::ShowAEItemArrow);
}

// --- The next operation

void TutorialStep04::RequestOperation() {
  Queue(TutorialEvent::EnableAutoMissionCollectButton, false);
  ReplaceEvent(TutorialState::MissionName03);
}

void TutorialStep04::OnMapOpened() {
  Queue(ConstructionAction::SetMovable, std::string(BuiltDepots::TowCar));
  Fire(TutorialEvent::SetAutoMissionScrollable, true);
  Queue(TutorialEvent::ThirdEventIsFinish);
}

}  // namespace vantor::tutorial
