#include "game/Features/Tutorial/Missions/TutorialStep03.h"

#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::tutorial {

void TutorialStep03::CreateSubSteps() {
  using enum TutorialStepEvent;
  using enum TutorialEvent;
  using enum HintId;
  AddSubStep(TutorialStep03_01_A, EndSupervisorHint, &TutorialStep03::Welcome);
  AddSubStep(TutorialStep03_01_B, F_RW_UnitCalledIn, [this] {
    Queue(Screen::SetAlarmButtonsInteractable, true);
    Queue(Screen::SetAlarmAMBButtonsInteractable, false);
  });
  AddSubStep(TutorialStep03_01_BA, R_NA_UnitCalledIn, [this] {
    Queue(Screen::SetAlarmAMBButtonsInteractable, true);
    Queue(Screen::SetAlarmRTWUnitInteractable, false);
  });
  AddSubStep(TutorialStep03_01_BAA, AllUnitsCalledIn, [this] { Queue(Screen::SetAlarmRTWUnitInteractable, true); });
  AddSubStep(TutorialStep03_01_D, AllUnitsReachedHomePosition);
  AddSubStep(TutorialStep03_01_E, AllUnitsExitet);
  AddSubStep(TutorialStep03_03, EndSupervisorHint, [this] { ShowHint(TutorialStep03_TUT_016_BB); });
  AddSubStep(TutorialStep03_04_D, CmdExtinguish, AskingFor(SQUAD_FIREFIGHTER, TutorialStep03_04_A));
  AddPatientSubSteps({TutorialStep03_08_A, TutorialStep03_08_B, TutorialStep03_08_C_3, TutorialStep03_08_C_03, TutorialStep03_08_C_4},
                     [this] {
                       IgnoreSecondPatient(true);
                       ShowHint(TutorialStep03_TUT_021_A);
                     });
  AddSubStep(TutorialStep03_08_D, EndSupervisorHint, [this] {
    AllowUnits({});
    ShowHint(TutorialStep03_TUT_021_B);
  });
  AddSubStep(TutorialStep03_08_E, BarnExtinguished, Allowing({SQUAD_FIREFIGHTER}));
  AddPatientSubSteps({TutorialStep03_08_F, TutorialStep03_08_G, TutorialStep03_08_H, TutorialStep03_08_H_1, TutorialStep03_08_H_2},
                     [this] { IgnoreSecondPatient(false); });
  AddSubStep(TutorialStep03_07, HQWasLoaded, [this] { Queue(HQWasLoaded); });
}

// Treating, waiting, loading, waiting, sending to hospital.
void TutorialStep03::AddPatientSubSteps(const std::array<TutorialStepEvent, 5>& ids, std::function<void()> onStart) {
  AddSubStep(ids[0], TutorialEvent::HealCommandExecuted, [this, onStart = std::move(onStart)] {
    AllowUnits({SQUAD_DOCTOR});
    onStart();
  });
  AddSubStep(ids[1], TutorialEvent::PatientHealed, Allowing({}));
  AddSubStep(ids[2], TutorialEvent::LoadPersonCommandExecuted, Allowing({SQUAD_PARAMEDICS}));
  AddSubStep(ids[3], TutorialEvent::ParamedicsEnteredCar, Allowing({}));
  AddSubStep(ids[4], TutorialEvent::SendPatientCommandExecuted, Allowing({SQUAD_RTW}));
}

Guidance TutorialStep03::GetGuidance(const OperationHintController& guide) const {
  using enum TutorialStepEvent;
  using enum HintArrowEvents;
  using enum HintId;
  switch (GetSubStep()) {
    case TutorialStep03_01_A:
      return {.HudArrow = ShowGoToEventArrow};
    case TutorialStep03_01_B:
      return CallIn(TutorialStep03_TUT_016_B, Screen::AlertMenuFWOpened, ShowAlarmButtonFWHintArrow, ShowAlarmItemHintArrow);
    case TutorialStep03_01_BA:
      return CallIn(TutorialStep03_TUT_016_BA, Screen::AlertMenuAMBOpened, ShowAlarmButtonAMBHintArrow, ShowAlarmItemHintArrow);
    case TutorialStep03_01_BAA:
      return CallIn(TutorialStep03_TUT_016_BAA, Screen::AlertMenuAMBOpened, ShowAlarmButtonAMBHintArrow, ShowAlarmItemMiddleHintArrow);
    case TutorialStep03_04_D:
      return guide.Teach(CommandLesson::Hose(barn));
    case TutorialStep03_08_A:
      return guide.Teach(CommandLesson::Treat(firstPatient, TutorialStep03_Tut_021_C));
    case TutorialStep03_08_C_3:
      return guide.Teach(CommandLesson::Carry(firstPatient));
    case TutorialStep03_08_E:
      return guide.Suggest({CommandLesson::Hose(barn)});
    case TutorialStep03_08_F:
      return guide.Teach(CommandLesson::Treat(secondPatient, TutorialStep03_Tut_021_D));
    case TutorialStep03_08_H:
      return guide.Teach(CommandLesson::Carry(secondPatient));
    case TutorialStep03_08_C_4:
    case TutorialStep03_08_H_2:
      return guide.Teach(CommandLesson::SendPatient());
    case TutorialStep03_08_B:
    case TutorialStep03_08_C_03:
    case TutorialStep03_08_G:
    case TutorialStep03_08_H_1:
      return {.Hint = WaitForWork};
    case TutorialStep03_01_D:
    case TutorialStep03_01_E:
      return {.Hint = WaitForUnits};
    default:
      return {};
  }
}

Guidance TutorialStep03::CallIn(HintId hint, Screen list, EventWith<bool> listArrow, EventWith<bool> itemArrow) const {
  return {.Hint = hint, .HudArrow = alertMenu == EnumValue(list) ? itemArrow : listArrow};
}

void TutorialStep03::Update() {
  using enum TutorialStepEvent;
  EndWhen(TutorialStep03_01_B, calledIn.contains("F_CAR_RW"), TutorialEvent::F_RW_UnitCalledIn);
  EndWhen(TutorialStep03_01_BA, calledIn.contains("R_CAR_NA"), TutorialEvent::R_NA_UnitCalledIn);
  EndWhen(TutorialStep03_01_BAA, calledIn.contains("R_CAR_RW"), TutorialEvent::AllUnitsCalledIn);
  EndWhen(TutorialStep03_01_D, HaveArrived({SQUAD_RW, SQUAD_NAW, SQUAD_RTW}), TutorialEvent::AllUnitsReachedHomePosition);
  EndWhen(TutorialStep03_01_E, HaveCrewsLeft({SQUAD_RW, SQUAD_NAW, SQUAD_RTW}), TutorialEvent::AllUnitsExitet);
  EndWhen(TutorialStep03_08_E, !barn || !barn->IsBurning(), TutorialEvent::BarnExtinguished);
  OperationStep::Update();
}

void TutorialStep03::SetEventListeners() {
  OperationStep::SetEventListeners();
  Listen(Screen::UnitCalledIn, &TutorialStep03::OnUnitCalledIn);
  for (const auto event : {Screen::AlertMenuClosed, Screen::AlertMenuFWOpened, Screen::AlertMenuAMBOpened, Screen::AlertMenuPOLOpened,
                           Screen::AlertMenuTHWOpened})
    Listen(event, &TutorialStep03::OnAlertMenuChanged);
}

void TutorialStep03::Welcome() {
  const auto find = [](const char* name) { return rto::VantorEnviroment::GetObjectInEventGroup("Tutorial_02", name); };
  barn = find("barn");
  firstPatient = find("civ_m_3");
  secondPatient = find("civ_f_4");

  SaveProgress();
  Fire(HintArrowEvents::HideAllHintArrows);
  SetAll({Screen::SetRTEUIInteractable, Screen::ShowFastAlarmButton, Screen::ShowHQButton, Screen::ShowAlarmPOLButton,
          Screen::ShowAlarmTHWButton, Screen::ArrowEvent},
         false);
  SetAll({Screen::SetAlarmButtonsInteractable, Screen::ShowAlarmFWButton, Screen::ShowAlarmAMBButton}, true);
  Queue(Screen::HideActionMenu);
  AllowUnits({});
  BlockCommands({CMD_RETREAT, CMD_COOLDOWN_HOSE, CMD_EQUIP_EXTINGUISHER, CMD_EQUIP_SHEARS});
  ShowHint(HintId::TutorialStep03_TUT_016_A);
}

void TutorialStep03::IgnoreSecondPatient(bool isIgnored) {
  if (secondPatient) secondPatient->IgnoredBySquad = isIgnored;
}

void TutorialStep03::OnUnitCalledIn(const std::string& unitType) { calledIn.insert(unitType); }

}  // namespace vantor::tutorial
