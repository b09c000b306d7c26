/*
 * Pulls a wrecked car onto the tow truck over a set time. StartAction attaches the winch,
 * UpdateAction pulls in step with the progress, and LoadWreck hands the car to the truck and
 * reports its removal once the work is done.
 */
#include "game/Features/RealTimeOperations/Actions/Technical/ActionTowCar.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/TD_TT.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/TowWinch.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float WaitAfterLoading = 1;  // seconds
}

void ActionTowCar::Init(const Ptr<VantorGameObject>& target) {
  ReserveTarget(target);
  winch = Owner->Get<TowWinch>();
  const auto truck = Owner->GetPrototype<TechnicalDepartment_TT>();
  const auto wreck = GetTarget<Car>();
  if (!truck || !wreck) return;
  // Up to 1 means not set, so a 0 or 1 becomes TowValueDefault before it is used as the work.
  if (wreck->TowValue <= 1) wreck->TowValue = Car::TowValueDefault;
  SetWork(wreck->TowValue, truck->TowStrength);
}

void ActionTowCar::StartAction() {
  // If the wreck can't be confirmed, a new list of actions sends the truck home instead.
  if (!ConfirmTarget(CommandType::CMD_TOWCAR)) {
    Owner->Queue<ActionDriveTo>(AIM_NEWLIST)->Init(Owner->Get<SquadRetractLogic>()->HomePos, Siren::On);
    return;
  }
  GetOwner<TD_TT>()->StartLoadTarget(Target);
  winch->Attach(Target->GetObject());
  Target->SetBurnable(false);
  Owner->IsSelectable = false;
  Report(OperationHook::OnActionStartCarResolved);
}

ActionResult ActionTowCar::UpdateAction(float) {
  // The wreck can vanish during the tow. LoadWreck is skipped then, so this action doesn't report
  // CarWreckRemoved, hence the error.
  if (!Target) {
    Logger(this).LogError("Target in ActionTowcar has become a null pointer, Objectives can be wrong");
    return AR_DONE;
  }
  winch->Pull(GetProgress().value_or(0));
  if (!IsWorkDone()) return AR_CONTINUE;
  LoadWreck();
  return AR_DONE;
}

void ActionTowCar::LoadWreck() const {
  const auto wreck = GetTarget<Car>();
  winch->Detach();
  GetOwner<TD_TT>()->LoadTarget(wreck);
  wreck->WasLifted = true;
  Owner->Queue<ActionWait>(AIM_INSERT)->Init(WaitAfterLoading);
  Logger(this).LogInfo("Towcar loading complete");
  wreck->OnWreckRemoved();
  BehaviourEventHubs::Report(TowCarBehaviourEvent::CarWreckRemoved, wreck);
}

void ActionTowCar::CancelAction() {
  // The pull is taken back before Detach, while the winch still holds the wreck.
  winch->Pull(0);
  winch->Detach();
  GetOwner<TD_TT>()->RaiseRamp();
}

void ActionTowCar::FinishAction() {
  // After a load, LoadWreck has already detached, so Detach must bear a second call.
  winch->Detach();
  ReleaseTarget();
  Report(OperationHook::OnActionCarResolved);
}

}  // namespace vantor::realtimeoperations
