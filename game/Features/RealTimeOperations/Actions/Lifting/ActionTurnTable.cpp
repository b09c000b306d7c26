#include "game/Features/RealTimeOperations/Actions/Lifting/ActionTurnTable.h"

#include "game/Audio/AudioUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Lifting/LadderAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

void ActionTurnTable::Init(const Ptr<VantorGameObject>& house) {
  constexpr float shortestRescue = 0.1f;
  ReserveTarget(house);
  rescue = house->Get<HouseRescuePersonComponent>();
  ladderAnimation = Owner->GetObject().GetBelow<LadderAnimationBehaviour>();
  ladderAnimation->Init(rescue->InitializedAmbientPerson);
  if (const auto ladder = Owner->GetPrototype<FireDepartment_DLF>()) SetWork(GetRescueWork(*house), ladder->HouseRescueStrength);
  if (duration >= shortestRescue) return;
  Logger(this).LogError(
      "Invalid turn table ladder vehicle rescue time of {0} seconds. Possibly because of HouseRescueTimeMultiplicator not set.", duration);
  duration = 1;
}

float ActionTurnTable::GetRescueWork(const VantorGameObject& house) const {
  const auto type = house.GetPrototype<HouseType>();
  return rescue->HouseRescueTimeMultiplicator > 0 || !type ? rescue->HouseRescueTimeMultiplicator : type->HouseRescueValue;
}

std::optional<float> ActionTurnTable::GetProgress() const {
  constexpr float secondsForSupports = 3.5f;
  if (!holdsRescue || timeActive <= 0 || !options::OptionsStorage::IsStatusBarStyleAll()) return std::nullopt;
  return std::min(timeActive / (duration + secondsForSupports), 1.f);
}

void ActionTurnTable::StartAction() {
  GetOwner<Car>()->BlockCommands = true;
  Owner->IsSelectable = false;
  Report(OperationHook::OnActionTurnTableStarted);
  holdsRescue = !std::exchange(rescue->IsBlockedByDLF, true);
  if (holdsRescue && rescue->VehicleAlignment) Owner->GetObject().SetRotation(rescue->VehicleAlignment->GetRotation());
}

ActionResult ActionTurnTable::UpdateAction(float timeElapsed) {
  if (!holdsRescue) return AR_DONE;
  if (IsReadyForStep()) {
    PlayStep();
    step = static_cast<Step>(static_cast<int>(step) + 1);
  }
  ladderAnimation->UpdateAnimation(timeElapsed);
  return step == Step::Done ? AR_DONE : AR_CONTINUE;
}

bool ActionTurnTable::IsReadyForStep() const {
  if (step == Step::SupportOut) return true;
  if (step == Step::MoveLadderAPiece && !GetOwner<Car>()->CheckAnimationName("Out")) return false;
  if (step == Step::Finish && !GetOwner<Car>()->CheckAnimationName("Default")) return false;
  return ladderAnimation->IsNoAnimationRunning();
}

// Half of the rescue time is for the way to the window, in three movements, and half for the way back.
void ActionTurnTable::PlayStep() {
  const float oneWay = duration / 2, oneMovement = oneWay * 0.33f;
  auto& ladder = *ladderAnimation;
  switch (step) {
    case Step::SupportOut:
      MoveSupports(true);
      return ladder.MoveCageDown(1);
    case Step::MoveLadderAPiece:
      return ladder.MoveLadderOut(LadderAnimationBehaviour::FirstPiece, 0.5f);
    case Step::MoveLadderUp:
      return ladder.MoveLadderUp(oneMovement);
    case Step::RotateLadderBase:
      return ladder.RotateLadder(oneMovement);
    case Step::MoveLadderForward:
      return ladder.MoveLadderOutToTarget(oneMovement);
    case Step::PickUpPerson:
      PickUpPerson();
      return ladder.CleanUpAnimation(oneWay);
    case Step::SupportIn:
      HandOverPerson();
      MoveSupports(false);
      return ladder.MoveCageUp(1.5f);
    case Step::Finish:
    case Step::Done:
      return;
  }
}

void ActionTurnTable::MoveSupports(bool out) const {
  GetOwner<Car>()->SetAnimatorTrigger(out ? "SupportOut" : "SupportIn");
  AudioUtils::OnPlay3DSound(&Owner->GetObject(), out ? "TOVIK_BFZ_01" : "TOVIK_BFZ_02");
}

void ActionTurnTable::PickUpPerson() const {
  const auto& person = rescue->InitializedAmbientPerson;
  const auto& holder = ladderAnimation->personHolder;
  person->SetParent(holder);
  person->SetPosition(holder->GetPosition());
  person->SetRotation(holder->GetRotation());
}

void ActionTurnTable::HandOverPerson() const {
  rescue->DisappearDecorationHuman();
  rescue->FinishObjectiveAndAppearInjuredPerson();
  Report(OperationHook::onActionTurnTablesPersonSaved);
}

// A second ladder that came too late leaves the first one's hold alone.
void ActionTurnTable::FinishAction() {
  if (std::exchange(holdsRescue, false) && rescue) rescue->IsBlockedByDLF = false;
  ReleaseTarget();
  const auto vehicle = GetOwner<Car>();
  vehicle->BlockCommands = false;
  vehicle->IsSelectable = true;
  vehicle->UpdateBars();
  Report(OperationHook::OnActionTurnTableFinished);
}

}  // namespace vantor::realtimeoperations
