#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInBoat.h"

#include "engine/Graphics/ParticleSystem.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

void ActionLoadPassengerInBoat::Init(const Ptr<Human>& person) {
  const auto prototype = Owner->GetPrototype<MedicalDepartment_RB>();
  SetWork(person->RescueDrowningValue, prototype ? prototype->RescueDrowningTime : 0);
  ReserveTarget(person);
}

void ActionLoadPassengerInBoat::StartAction() {
  if (!ConfirmTarget(CommandType::CMD_LOAD_PASSENGER_IN_BOAT)) return;
  auto& health = *GetTarget<Human>()->GetHealthComponent();
  health.NewInjury = false;
  health.Invulnerable = true;
}

ActionResult ActionLoadPassengerInBoat::UpdateAction(float) {
  const auto person = GetTarget<Human>();
  if (!person || person->IsDead()) return AR_DONE;
  if (!IsWorkDone()) return AR_CONTINUE;
  person->SetDrowning(false);
  for (const auto& splashes : person->GetObject().GetAllBelow<ParticleSystem>()) splashes->Emits = false;
  GetOwner<VantorMobileObject>()->LoadPassenger(person);
  Report(OperationHook::OnActionLoadPassengerInBoat);
  return AR_DONE;
}

void ActionLoadPassengerInBoat::FinishAction() {
  ReleaseTarget();
  Owner->RemoveBars();
}

// A swimmer who is left in the water is in danger again.
void ActionLoadPassengerInBoat::CancelAction() {
  if (const auto person = GetTarget<Human>()) person->GetHealthComponent()->Invulnerable = false;
  FinishAction();
}

}  // namespace vantor::realtimeoperations
