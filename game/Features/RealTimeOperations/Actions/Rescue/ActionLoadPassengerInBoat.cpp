#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInBoat.h"

#include "engine/Graphics/ParticleSystem.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/RescueWork.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

void ActionLoadPassengerInBoat::Init(const Ptr<Human>& person) {
  const auto prototype = Owner->GetPrototype<MedicalDepartment_RB>();
  rescueDrowningTime = GetRescueDuration(person->RescueDrowningValue, prototype ? prototype->RescueDrowningTime : 0);
  TimeConsuming = true;
  Target = person;
  person->IgnoredBySquad = true;
}

std::optional<float> ActionLoadPassengerInBoat::GetProgress() const { return GetRescueProgress(timeActive, rescueDrowningTime); }

void ActionLoadPassengerInBoat::StartAction() {
  const auto person = GetTarget<Human>();
  if (person) person->IgnoredBySquad = false;  // its own reservation would fail the check
  ReturnDONE = !person || IsTargetInvalid(CommandType::CMD_LOAD_PASSENGER_IN_BOAT);
  if (ReturnDONE) return;
  person->IgnoredBySquad = true;
  person->GetHealthComponent()->NewInjury = false;
  person->GetHealthComponent()->Invulnerable = true;
}

ActionResult ActionLoadPassengerInBoat::UpdateAction(float) {
  const auto person = GetTarget<Human>();
  if (!person || person->IsDead()) return AR_DONE;
  if (timeActive < rescueDrowningTime) return AR_CONTINUE;
  person->SetDrowning(false);
  for (const auto& splashes : person->GetObject().GetAllBelow<ParticleSystem>()) splashes->Emits = false;
  GetOwner<VantorMobileObject>()->LoadPassenger(person);
  Report(OperationHook::OnActionLoadPassengerInBoat);
  return AR_DONE;
}

void ActionLoadPassengerInBoat::FinishAction() {
  DeleteAction();
  Owner->RemoveBars();
}

void ActionLoadPassengerInBoat::DeleteAction() {
  if (Target) Target->IgnoredBySquad = false;
}

}  // namespace vantor::realtimeoperations
