#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionArrivedAtBase.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Aircraft.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/TD_TT.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"

namespace vantor::realtimeoperations {

void ActionArrivedAtBase::StartAction() {
  ReturnDONE = true;
  if (!Owner->IsSquad() || !(GetOwner<Car>() || GetOwner<Aircraft>())) return;
  const auto unit = GetOwner<VantorMobileObject>();
  for (auto* handedOver : {&unit->PatientList, &unit->CriminalList})
    for (const auto& person : std::exchange(*handedOver, {})) {
      if (!person) continue;
      unit->UnloadPassengerNoPos(person);
      person->DestroySelf();
    }
  if (const auto towTruck = GetOwner<TD_TT>()) towTruck->UnloadTarget();
  if (ComesBack()) return;

  unit->SetHomePosition(nullptr);
  if (const auto& unitType = unit->Prototype->Slug; !unitType.empty())
    unit->EventManager->QueueEvent(operations::RealTimeOperationEvent::UnitCallBackRequest, unitType);
  for (const auto& aboard : {unit->PersonalList, unit->PassengerList})
    for (const auto& person : aboard)
      if (person) person->DestroySelf();
  unit->DestroySelf();
}

bool ActionArrivedAtBase::ComesBack() const {
  if (Owner->Prototype->IsSpecialForce) return true;
  const auto car = GetOwner<Car>();
  return car ? car->ReturnToHomePosition : GetOwner<Aircraft>()->ReturnToHomePosition;
}

}  // namespace vantor::realtimeoperations
