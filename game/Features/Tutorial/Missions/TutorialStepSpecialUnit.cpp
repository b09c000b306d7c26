#include "game/Features/Tutorial/Missions/TutorialStepSpecialUnit.h"

#include "engine/Scene/Time.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/HelicopterButtonContext.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/GameContextBehaviour.h"

namespace vantor::tutorial {

static constexpr int totalCharges = 5;
static constexpr double secondsToWatch = 8;  // the helicopter's flight, before an arrow leads elsewhere
static constexpr double secondsToWait = 10;  // for the server's gift, which may come late or never
static constexpr const char* preferredBurningTarget = "Forest_02";

static const rto::OperationAlertingContext& GetCallInPanel() { return *shell::FindModel<rto::OperationAlertingContext>(); }

void TutorialStepSpecialUnit::CreateSubSteps() {
  if (TutorialState::CurrentEventId == TutorialState::MissionName04)
    InitTutorialSpecialRescueUnit();
  else
    InitTutorialSpecialFireUnit();
}

void TutorialStepSpecialUnit::InitTutorialSpecialRescueUnit() {
  using enum TutorialStepEvent;
  using enum TutorialEvent;
  AddSubStep(TutorialStepSRU_00_A, AllUnitsExitet, [this] {
    PrepareScreen(TutorialState::SpecialRescueUnitsRecieved);
    BlockCommands({CMD_RETREAT});
  });
  AddSubStep(TutorialStepSRU_00_D, CmdUseShears, Allowing({SQUAD_FIREFIGHTER}));
  AddSubStep(TutorialStepSRU_01, ShearsUsed, [this] { AllowAllUnits(); });
  AddSubStep(TutorialStepSRU_02, EndSupervisorHint, &TutorialStepSpecialUnit::IntroduceRescueHelicopter);
  AddSubStep(TutorialStepSRU_03, Screen::SpecialUnitButtonRHClicked, &TutorialStepSpecialUnit::ChoosePatient);
  AddSubStep(TutorialStepSRU_04, SpecialForceCalledIn);
  AddSubStep(TutorialStepSRU_05, Screen::OperationFinished, &TutorialStepSpecialUnit::FreePlay);
}

void TutorialStepSpecialUnit::InitTutorialSpecialFireUnit() {
  using enum TutorialStepEvent;
  using enum TutorialEvent;
  AddSubStep(TutorialStepSFU_01_A, AllUnitsExitet, [this] { PrepareScreen(TutorialState::SpecialFireUnitsRecieved); });
  AddSubStep(TutorialStepSFU_01_B, EndSupervisorHint, &TutorialStepSpecialUnit::IntroduceFireHelicopter);
  AddSubStep(TutorialStepSFU_02, Screen::SpecialUnitButtonFHClicked, [this] {
    Queue(Screen::ShowActionMenu);
    rto::PendingOrder::Current().End();
  });
  AddSubStep(TutorialStepSFU_03, SpecialForceCalledIn);
  AddSubStep(TutorialStepSFU_04, Screen::OperationFinished, &TutorialStepSpecialUnit::FreePlay);
}

Guidance TutorialStepSpecialUnit::GetGuidance(const OperationHintController& guide) const {
  using enum TutorialStepEvent;
  using enum HintId;
  constexpr auto fireHelicopterHint = TutorialStepSU_Vantor_FIREFIGHTINGHELICOPTER_TUT_02;
  const auto suggest = [&](HintId otherwise) {
    return guide.Suggest(
        {CommandLesson::Hose(), CommandLesson::Treat(), CommandLesson::Carry(), CommandLesson::SendPatient(), CommandLesson::Tow()},
        otherwise);
  };
  switch (GetSubStep()) {
    case TutorialStepSRU_00_A:
    case TutorialStepSFU_01_A:
      return CallFireEngine();
    case TutorialStepSRU_00_D:
      return guide.Teach(CommandLesson::Shears());
    case TutorialStepSRU_01:
      return suggest(WaitForWork);
    case TutorialStepSRU_03:
      if (GetCallInPanel().RescueHeli->Count == 0) return {.Hint = WaitForWork};
      return {.Hint = Special_RescueHeliAction, .HudArrow = HintArrowEvents::ShowResuceHelicopterArrow};
    case TutorialStepSRU_04:
      return {.Hint = Special_RescueHeliAction, .Object = injured};
    case TutorialStepSFU_02:
      if (GetCallInPanel().FireHeli->Count == 0) return {.Hint = WaitForWork};
      return {.Hint = fireHelicopterHint, .HudArrow = HintArrowEvents::ShowFireHelicopterArrow};
    case TutorialStepSFU_03:
      return {.Hint = fireHelicopterHint, .Object = burning};
    case TutorialStepSRU_05:
    case TutorialStepSFU_04:
      if (Time::Now() < freePlayStart + secondsToWatch) return {.Hint = WaitForWork};
      return suggest(FinishTheList);
    default:
      return {};
  }
}

// Both lessons begin when a fire engine's crew has got out.
Guidance TutorialStepSpecialUnit::CallFireEngine() const {
  if (calledIn.contains("F_CAR_RW")) return {.Hint = HintId::WaitForUnits};
  if (GetCallInPanel().CallInPresetAvailable)
    return {.Hint = HintId::TutorialStep05_TUT_031_A, .HudArrow = HintArrowEvents::ShowFastAlertArrow};
  return {
      .Hint = HintId::TutorialStep03_TUT_016_B,
      .HudArrow = isFireListOpen ? EventWith<bool>(HintArrowEvents::ShowAlarmItemHintArrow) : HintArrowEvents::ShowAlarmButtonFWHintArrow};
}

// A lesson whose target is gone, or for which the server gives no helicopter, is skipped.
void TutorialStepSpecialUnit::Update() {
  using enum TutorialStepEvent;
  const auto canFly = [this](const auto& helicopter) {
    return helicopter->HasTarget && (helicopter->Count > 0 || Time::Now() < giftTime + secondsToWait);
  };
  const bool canRescue = canFly(GetCallInPanel().RescueHeli);
  const bool canExtinguish = canFly(GetCallInPanel().FireHeli);
  for (const auto id : {TutorialStepSRU_00_A, TutorialStepSFU_01_A}) EndWhen(id, HaveCrewsLeft({SQUAD_RW}), TutorialEvent::AllUnitsExitet);
  if (IsInStep({TutorialStepSRU_03, TutorialStepSRU_04}) && !canRescue) GoToStep(TutorialStepSRU_05);
  if (IsInStep({TutorialStepSFU_02, TutorialStepSFU_03}) && !canExtinguish) GoToStep(TutorialStepSFU_04);
  if (IsInStep(TutorialStepSFU_03)) KeepOneBurningTarget();
  OperationStep::Update();
}

void TutorialStepSpecialUnit::SetEventListeners() {
  using Self = TutorialStepSpecialUnit;
  OperationStep::SetEventListeners();
  Listen(Screen::UnitCalledIn, &Self::OnUnitCalledIn);
  Listen(Screen::PresetUnitsCalledIn, &Self::OnPresetUnitsCalledIn);
  Listen(Screen::AlertMenuFWOpened, &Self::OnAlertMenuFWOpened);
  for (const auto event : {Screen::AlertMenuClosed, Screen::AlertMenuAMBOpened, Screen::AlertMenuPOLOpened, Screen::AlertMenuTHWOpened})
    Listen(event, &Self::OnAlertMenuLeft);
  Listen(Screen::UnitFireHeliWasUse, &Self::OnSpecialForceWasUsed);
  Listen(Screen::UnitRescueHeliWasUse, &Self::OnSpecialForceWasUsed);
  Listen(Screen::SpezialUnitWasNotUse, &Self::OnSpezialUnitWasNotUse);
  Listen(Screen::ClearSelection, &Self::OnSpezialUnitWasNotUse);
  Listen(Screen::OperationFinished, &Self::OnOperationFinished);
  Listen(currency::CurrencyEvent::InsufficientCredits, &Self::OnInsufficientCredits);
}

void TutorialStepSpecialUnit::PrepareScreen(bool hasHelicopter) {
  SetAll({Screen::SetRTEUIInteractable, Screen::SetRTEUIActive}, true);
  Queue(Screen::ShowHQButton, false);
  Queue(hasHelicopter ? EventWith<>(Screen::ShowActionMenu) : Screen::HideActionMenu);
  AllowUnits({});
  for (const auto& person : rto::VantorEnviroment::Current().HumanList)
    if (person) person->GetPrototype()->vitalEnergyDrain = 0;  // patients wait as long as a lesson takes
  rto::GameSession::Instance().Operation->LooseConditions.ForgivenFires = 3;
}

// --- The helicopters

void TutorialStepSpecialUnit::IntroduceRescueHelicopter() {
  Queue(Screen::ShowActionMenu);
  ShowHint(HintId::Special_RescueHeli);
  QueueChargeGiveAways(GetCallInPanel().RescueHeli->FreeCount, "S_CAR_RH_FREE");
  TutorialState::SpecialRescueUnitsRecieved = true;
  SaveSpecialUnitsReceived();
  SetAll({Screen::SetSpecialUnitSRUInteractable, Screen::HideSpecialUnitSFU}, true);
  Queue(Screen::SetSpecialUnitSFUInteractable, false);
}

void TutorialStepSpecialUnit::IntroduceFireHelicopter() {
  ShowHint(HintId::Special_FireHeli);
  QueueChargeGiveAways(GetCallInPanel().FireHeli->FreeCount, "S_CAR_LH_FREE");
  TutorialState::SpecialFireUnitsRecieved = true;
  SaveSpecialUnitsReceived();
  SetAll({Screen::SetAlarmFWButtonsInteractable, Screen::SetFastAlarmButtonInteractable, Screen::SetSpecialUnitSRUInteractable}, false);
  SetAll({Screen::SetSpecialUnitSFUInteractable, Screen::HideSpecialUnitSRU}, true);
}

void TutorialStepSpecialUnit::QueueChargeGiveAways(int freeCharges, const std::string& boosterId) {
  giftTime = Time::Now();
  if (freeCharges <= 0) return Queue(shop::ShopAction::ChargeGiveAway, boosterId + "_05");
  for (int charges = freeCharges; charges < totalCharges; ++charges) Queue(shop::ShopAction::ChargeGiveAway, boosterId);
}

// The helicopter is offered one patient only, if possible one whom no unit cares for yet.
void TutorialStepSpecialUnit::ChoosePatient() {
  AllowUnits({});
  const auto patients = rto::HelicopterCall::FindTargets("S_CAR_RH");
  if (injured || patients.empty()) return;
  injured = std::ranges::min(patients, {}, &rto::VantorGameObject::IgnoredBySquad);
  for (const auto& patient : patients) {
    if (injured == patient.Get()) continue;
    patient->BlockedBySpecialForce = true;
    otherInjured.emplace_back(patient);
  }
}

void TutorialStepSpecialUnit::ReleaseOtherPatients() {
  for (const auto& patient : std::exchange(otherInjured, {}))
    if (patient) patient->BlockedBySpecialForce = false;
}

void TutorialStepSpecialUnit::KeepOneBurningTarget() {
  auto& order = rto::PendingOrder::Current();
  const auto& targets = order.GetTargets();
  if (targets.empty() || (targets.size() == 1 && targets.front() == burning)) return;
  const auto preferred = std::ranges::find_if(targets, [](const auto& target) { return target && target->Name == preferredBurningTarget; });
  burning = preferred == targets.end() ? targets.front() : *preferred;
  order.KeepOnly(burning);
}

void TutorialStepSpecialUnit::FreePlay() {
  freePlayStart = Time::Now();
  AllowAllUnits();
  BlockCommands({});
  ReleaseOtherPatients();
  SetAll({Screen::SetAlarmFWButtonsInteractable, Screen::SetFastAlarmButtonInteractable, Screen::SetSpecialUnitSRUInteractable,
          Screen::SetSpecialUnitSFUInteractable},
         true);
}

void TutorialStepSpecialUnit::OnEnded() {
  OperationStep::OnEnded();
  FreePlay();
  SetAll({Screen::HideSpecialUnitSRU, Screen::HideSpecialUnitSFU}, false);
}

// --- Listeners

void TutorialStepSpecialUnit::OnUnitCalledIn(const std::string& unitType) { calledIn.insert(unitType); }

void TutorialStepSpecialUnit::OnPresetUnitsCalledIn(const Ptr<List<std::string>>& unitTypes) {
  for (const auto& unitType : *unitTypes) calledIn.insert(unitType);
}

void TutorialStepSpecialUnit::OnSpezialUnitWasNotUse() {
  using enum TutorialStepEvent;
  if (IsInStep(TutorialStepSRU_04)) GoToStep(TutorialStepSRU_03);
  if (IsInStep(TutorialStepSFU_03)) GoToStep(TutorialStepSFU_02);
}

// Patients wait, so an operation whose units can't be paid would never end.
void TutorialStepSpecialUnit::OnInsufficientCredits() { Queue(Screen::ShowHQButton, true); }

// The operation may end in the middle of the lesson.
void TutorialStepSpecialUnit::OnOperationFinished() { Finished(); }

}  // namespace vantor::tutorial
