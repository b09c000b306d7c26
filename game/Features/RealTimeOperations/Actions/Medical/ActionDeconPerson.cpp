#include "game/Features/RealTimeOperations/Actions/Medical/ActionDeconPerson.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float DecontaminationRange = 1;

void TakeOutOfService(Human& person) {
  person.IsSelectable = false;
  person.BlockCommands = true;
  person.ChangeEquipment(EquipmentType::EQUIP_NONE);
}

float GetDeconTime(const Human& person) {
  const auto vehicle = person.ConnectedCar ? person.ConnectedCar->GetPrototype<FireDepartment_Decon>() : nullptr;
  return vehicle ? vehicle->DeconTime : 0;
}

}  // namespace

void ActionDeconPerson::Init(const Ptr<Human>& person) { Target = person; }

void ActionDeconPerson::StartAction() { ReturnDONE = IsTargetInvalid(CommandType::CMD_DEKONTERMINE); }

ActionResult ActionDeconPerson::UpdateAction(float timeElapsed) {
  const auto owner = GetOwner<Human>(), person = GetTarget<Human>();
  if (!owner || !person || owner->IsDead() || (IsFirstUpdate() && person->GetTransporter())) return AR_CLEARLIST;
  if (glm::distance(owner->GetPosition(), person->GetPosition()) > DecontaminationRange) return AR_CLEARLIST;

  if (!IsFirstUpdate()) {
    if (timeActive < GetDeconTime(*owner)) return AR_CONTINUE;
    owner->LoadPassenger(person);
    return AR_DONE;
  }
  TakeOutOfService(*owner);
  TakeOutOfService(*person);
  person->ClearActions();
  return AR_CONTINUE;
}

}  // namespace vantor::realtimeoperations
