/*
 * Winches a person from the scene into the player's helicopter. Init reserves the person and
 * derives the winch times, StartAction checks the target and blocks the unit, and UpdateAction
 * drives UpdateWinch, which calls OnRopeHeld once the rope has hung long enough. Finishing and
 * cancelling both give back the reservation and the unit's controls.
 */
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInHelicopter.h"

#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterComponent.h"

namespace vantor::realtimeoperations {

void ActionLoadPassengerInHelicopter::Init(const Ptr<Human>& person) {
  ReserveTarget(person);
  SetTimesFor(*person);
}

void ActionLoadPassengerInHelicopter::StartAction() {
  if (!ConfirmTarget(CommandType::CMD_LOAD_PASSENGER_IN_HELICOPTER)) return;
  const auto person = GetTarget<Human>();
  ReturnDONE = person->BlockedBySpecialForce;
  // Ends the action before BlockUnit, so only the reservation has to be undone here.
  if (ReturnDONE) return ReleaseTarget();
  person->GetHealthComponent()->NewInjury = false;
  person->GetHealthComponent()->Invulnerable = true;
  BlockUnit();
  Report(OperationHook::OnActionLoadPassengerInHelicopterStarted);
}

ActionResult ActionLoadPassengerInHelicopter::UpdateAction(float) {
  const auto person = GetTarget<Human>();
  const auto helicopter = Owner->Get<HelicopterComponent>();
  if (!helicopter) return AR_DONE;
  // Checked on each update, since the person can die or become blocked while the rope moves; the
  // stretcher is then emptied and the action ends.
  if (person && !person->BlockedBySpecialForce && !person->IsDead()) return UpdateWinch(*helicopter, person->GetPosition());
  helicopter->Stretcher->Unload();
  return AR_DONE;
}

void ActionLoadPassengerInHelicopter::OnRopeHeld(HelicopterComponent& helicopter) {
  const auto person = GetTarget<Human>();
  helicopter.Stretcher->Load();
  person->IsBHRescueReady = false;
  GetOwner<VantorMobileObject>()->LoadPassenger(person);
}

// A person who is left behind is in danger again.
void ActionLoadPassengerInHelicopter::CancelAction() {
  // With a transporter the person is already aboard and stays invulnerable.
  if (const auto person = GetTarget<Human>(); person && !person->GetTransporter()) person->GetHealthComponent()->Invulnerable = false;
  FinishAction();
}

void ActionLoadPassengerInHelicopter::FinishAction() {
  ReleaseTarget();
  ReleaseUnit();
}

}  // namespace vantor::realtimeoperations
