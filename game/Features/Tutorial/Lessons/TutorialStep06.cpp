#include "game/Features/Tutorial/Lessons/TutorialStep06.h"

#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/AutoMissions/Systems/AutoMissionSystem.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::tutorial {

using enum TutorialStepEvent;

void TutorialStep06::CreateSubSteps() {
  AddSubStep(TutorialStep06_01, TutorialEvent::EndSupervisorHint, &TutorialStep06::Welcome);
  AddSubStep(TutorialStep06_02, automissions::AutoMissionAction::ClaimReward, &TutorialStep06::AskToClaim);
  AddSubStep(TutorialStep06_03, HintArrowEvents::ShowAEClaimArrow, &TutorialStep06::EndClaim);
  AddSubStep(TutorialStep06_04, Hud::RequestTutorialEvent, &TutorialStep06::RequestOperations);
  AddMapVisit({.Open = TutorialStep06_05, .Choose = TutorialStep06_06, .IsFree = true});
}

TutorialStepEvent TutorialStep06::GetResumePoint(TutorialStepEvent stored) const {
  if (stored == TutorialStep06_02) return TutorialStep06_01;
  return stored == TutorialStep06_06 ? TutorialStep06_05 : stored;
}

void TutorialStep06::Welcome() {
  SaveProgress();
  LockHqExceptShop();
  Queue(ui::MenuBarUIEvent::BlockShopButtons, false);
  Queue(Hud::ArrowEvent, false);
  ShowHint(HintId::TutorialStep06_TUT_033);
  Queue(TutorialEvent::RequestTutorialAutoEvent);
  Queue(TutorialEvent::EnableAutoMissionCollectButton, true);
  RemoveEvents({TutorialState::MissionName01, TutorialState::MissionName02, TutorialState::MissionName03});
}

void TutorialStep06::AskToClaim() {
  if (!automissions::AutoMissionSystem::Instance->IsAutoMissionClaimable(TutorialErrand)) return GoToStep(TutorialStep06_03);
  Queue(input::BlockEvent::BlockWholeField, false);
  ShowHint(HintId::TutorialStep06_TUT_034);
  PointAt(HintArrowEvents::ShowAEClaimArrow);
}

void TutorialStep06::EndClaim() {
  SaveProgress();
  HideHint();
  PointAt({});
  Queue(HintArrowEvents::ShowAEClaimArrow, false);
}

void TutorialStep06::RequestOperations() {
  for (const std::string eventId : {TutorialState::MissionName04, TutorialState::MissionName05}) Queue(Hud::RequestTutorialEvent, eventId);
}

}  // namespace vantor::tutorial
