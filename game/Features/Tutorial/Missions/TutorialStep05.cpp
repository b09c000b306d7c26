#include "game/Features/Tutorial/Missions/TutorialStep05.h"

#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::tutorial {

void TutorialStep05::CreateSubSteps() {
  using enum TutorialStepEvent;
  using enum TutorialEvent;
  AddSubStep(TutorialStep05_01, EndSupervisorHint, &TutorialStep05::Welcome);
  AddSubStep(TutorialStep05_02, Screen::PresetUnitsCalledIn);
  AddSubStep(TutorialStep05_02_B, AllUnitsReachedHomePosition);
  AddSubStep(TutorialStep05_02_C, AllUnitsExitet);
  AddSubStep(TutorialStep05_03, TowCarCommandExecuted, Allowing({SQUAD_TOWCAR}));
  AddSubStep(TutorialStep05_04, AllObjectivesAchieved, [this] { AllowAllUnits(); });
  AddSubStep(TutorialStep05_05, HQWasLoaded, [this] { Queue(HQWasLoaded); });
}

Guidance TutorialStep05::GetGuidance(const OperationHintController& guide) const {
  using enum TutorialStepEvent;
  using enum HintId;
  switch (GetSubStep()) {
    case TutorialStep05_01:
      return {.HudArrow = HintArrowEvents::ShowGoToEventArrow};
    case TutorialStep05_02:
      return {.Hint = TutorialStep05_TUT_031_A, .HudArrow = HintArrowEvents::ShowFastAlertArrow};
    case TutorialStep05_02_B:
    case TutorialStep05_02_C:
      return {.Hint = WaitForUnits};
    case TutorialStep05_03:
      return guide.Teach(CommandLesson::Tow(rto::VantorEnviroment::GetObjectInEventGroup("Tutorial_03", "carwreck10")));
    case TutorialStep05_04:
      return guide.Suggest(
          {CommandLesson::Treat({}, TutorialStep05_TUT_031_F), CommandLesson::Carry(), CommandLesson::SendPatient(), CommandLesson::Tow()});
    default:
      return {};
  }
}

void TutorialStep05::Update() {
  EndWhen(TutorialStepEvent::TutorialStep05_02_B, HaveArrived({SQUAD_TOWCAR}), TutorialEvent::AllUnitsReachedHomePosition);
  EndWhen(TutorialStepEvent::TutorialStep05_02_C, HaveCrewsLeft({SQUAD_NAW, SQUAD_RTW}), TutorialEvent::AllUnitsExitet);
  OperationStep::Update();
}

// Only the fast alarm can be used, so a unit that retreated could not be called again.
void TutorialStep05::Welcome() {
  SaveProgress();
  Fire(HintArrowEvents::HideAllHintArrows);
  SetAll({Screen::SetRTEUIInteractable, Screen::SetInventoryButtonInteractable, Screen::SetShopEmeraldsButtonInteractable,
          Screen::SetShopCreditsButtonInteractable, Screen::SetShopREPsButtonInteractable, Screen::SetAlarmButtonsInteractable,
          Screen::ShowHQButton},
         false);
  SetAll({Screen::ShowFastAlarmButton, Screen::SetFastAlarmButtonInteractable, Screen::ShowAlarmFWButton, Screen::ShowAlarmAMBButton,
          Screen::ShowAlarmPOLButton, Screen::ShowAlarmTHWButton},
         true);
  Queue(Screen::HideActionMenu);
  AllowUnits({});
  BlockCommands({CMD_RETREAT});
  ShowHint(HintId::TutorialStep05_TUT_028);
}

}  // namespace vantor::tutorial
