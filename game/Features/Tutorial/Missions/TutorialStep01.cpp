#include "game/Features/Tutorial/Missions/TutorialStep01.h"

#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/UI/Bindings/PositionTweens.h"

namespace vantor::tutorial {

static constexpr float requiredScrolling = 2, requiredZooming = 100;
static constexpr float secondsToZoomOut = 1;  // or the next lesson would interrupt the player

static void SlideObjectives(bool away) {
  if (const auto panel = World::FindObject("MissionHUD_Objectives")) ui::SendTween(*panel, away ? ui::TweenMode::In : ui::TweenMode::Out);
}

void TutorialStep01::CreateSubSteps() {
  using enum TutorialStepEvent;
  using enum TutorialEvent;
  using enum HintId;
  AddSubStep(TutorialStep01_01, EndSupervisorHint, &TutorialStep01::Welcome);
  AddSubStep(TutorialStep01_02, TutorialStep01_01_Finished);
  AddSubStep(TutorialStep01_03, UserHasZoomed);
  AddSubStep(TutorialStep01_04_A, EndSupervisorHint, [this] {
    SlideObjectives(false);
    ShowHint(TutorialStep01_TUT_002_A);
  });
  AddSubStep(TutorialStep01_05_D, ExtinguishCommandExecuted, &TutorialStep01::StartExtinguishing);
  AddSubStep(TutorialStep01_07_C, HealCommandExecuted, AskingFor(SQUAD_DOCTOR, TutorialStep01_07_A));
  AddSubStep(TutorialStep01_10, PatientHealed, [this] {
    AllowUnits({});
    ShowHint(TutorialStep01_TUT_005);
  });
  AddSubStep(TutorialStep01_09_A, EndSupervisorHint, [this] { ShowHint(TutorialStep01_TUT_006_B); });
  AddSubStep(TutorialStep01_11, LoadPersonCommandExecuted, AskingFor(SQUAD_PARAMEDICS, TutorialStep01_09));
  AddSubStep(TutorialStep01_12, ParamedicsEnteredCar, Allowing({}));
  AddSubStep(TutorialStep01_12_B, SendPatientCommandExecuted, Allowing({SQUAD_RTW}));
  AddSubStep(TutorialStep01_13, HQWasLoaded, &TutorialStep01::HandOver);
}

Guidance TutorialStep01::GetGuidance(const OperationHintController& guide) const {
  using enum TutorialStepEvent;
  using enum HintId;
  switch (GetSubStep()) {
    case TutorialStep01_02:
      return {.Hint = TutorialStep01_TUT_001_A, .HudArrow = HintArrowEvents::ShowScrollArrow};
    case TutorialStep01_03:
      return {.Hint = TutorialStep01_TUT_002, .HudArrow = HintArrowEvents::ShowZoomArrow};
    case TutorialStep01_04_A:
      return {.HudArrow = HintArrowEvents::ShowObjectivesHintArrow};
    case TutorialStep01_05_D:
      return guide.Teach(GetExtinguisherLesson());
    case TutorialStep01_07_C:
      return guide.Teach(CommandLesson::Treat(engineer));
    case TutorialStep01_11:
      return guide.Teach(CommandLesson::Carry(engineer));
    case TutorialStep01_12_B:
      return guide.Teach(CommandLesson::SendPatient());
    case TutorialStep01_13:
      return guide.Suggest({GetExtinguisherLesson()});
    case TutorialStep01_10:
    case TutorialStep01_12:
      return {.Hint = WaitForWork};
    default:
      return {};
  }
}

CommandLesson TutorialStep01::GetExtinguisherLesson() const {
  using enum HintId;
  const CommandLesson::Tool extinguisher{rto::EquipmentType::EQUIP_EXTINGUISHER, CMD_EQUIP_EXTINGUISHER, TutorialStep01_TUT_003_A};
  return {SQUAD_FIREFIGHTER, CMD_EXTINGUISH_EXT, transformerhouse, TutorialStep01_TUT_003, TutorialStep01_TUT_004, extinguisher};
}

void TutorialStep01::SetEventListeners() {
  OperationStep::SetEventListeners();
  Listen(TutorialEvent::CameraWasScrolled, &TutorialStep01::OnCameraWasScrolled);
  Listen(TutorialEvent::CameraWasZoomed, &TutorialStep01::OnZoomDelta);
}

void TutorialStep01::Welcome() {
  SlideObjectives(true);
  AllowUnits({});
  BlockCommands({CMD_RETREAT, CMD_EQUIP_HOSE, CMD_EQUIP_SHEARS});
  SetAll({Screen::SetRTEUIInteractable, Screen::ShowHQButton, Screen::ShowFastAlarmButton, Screen::ShowAlarmFWButton,
          Screen::ShowAlarmAMBButton, Screen::ShowAlarmPOLButton, Screen::ShowAlarmTHWButton},
         false);
  Queue(Screen::HideActionMenu);
  ShowHint(HintId::TutorialStep01_TUT_001);
  Queue(Screen::ResetExpBonus);  // elsewhere the tap on the briefing does this
  Queue(Screen::ResetOperationTime);
}

void TutorialStep01::StartExtinguishing() {
  transformerhouse = rto::VantorEnviroment::GetObjectInEventGroup("Tutorial_01", "transformerhouse");
  engineer = rto::VantorEnviroment::GetObjectInEventGroup("Tutorial_01", "engineer_tutorial");
  AskingFor(SQUAD_FIREFIGHTER, TutorialStepEvent::TutorialStep01_05_A)();
  const auto isFirefighter = [](const auto& unit) { return unit->GetSquadType() == SQUAD_FIREFIGHTER; };
  if (std::ranges::none_of(rto::VantorEnviroment::Current().GetAllSquads(), isFirefighter))
    Logger(this).LogError("Firefighter must not be null.");
}

// The firefighter may still have work to do.
void TutorialStep01::HandOver() {
  AllowUnits({SQUAD_FIREFIGHTER});
  BlockCommands({});
}

void TutorialStep01::OnCameraWasScrolled(float amount) {
  if (!IsInStep(TutorialStepEvent::TutorialStep01_02)) return;
  dragDelta += amount;
  if (dragDelta >= requiredScrolling) Queue(TutorialEvent::TutorialStep01_01_Finished);
}

void TutorialStep01::OnZoomDelta(float change) {
  if (!IsInStep(TutorialStepEvent::TutorialStep01_03) || zoomDelta >= requiredZooming) return;
  zoomDelta += std::abs(change);
  if (zoomDelta >= requiredZooming) EventManager->FireDelayed(secondsToZoomOut, TutorialEvent::UserHasZoomed);
}

}  // namespace vantor::tutorial
