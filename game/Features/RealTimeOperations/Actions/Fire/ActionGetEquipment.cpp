#include "game/Features/RealTimeOperations/Actions/Fire/ActionGetEquipment.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionChangeEquipment.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float PatienceWithVehicle = 2;  // seconds
}

void ActionGetEquipment::Init(const Ptr<Car>& vehicle, EquipmentType equipment) {
  Target = vehicle;
  Equipment = equipment;
}

ActionResult ActionGetEquipment::UpdateAction(float) {
  const auto vehicle = GetTarget<Car>();
  if (!vehicle) {
    Logger(this).LogError("target for getequipment action is invalid!");
    return AR_DONE;
  }
  if (vehicle->HasAnyActions() && !vehicle->IsCurrentAction<ActionIdle>()) return timeActive < PatienceWithVehicle ? AR_CONTINUE : AR_DONE;

  GetOwner<Human>()->TurnTowards(vehicle->GetPosition());
  Owner->Queue<ActionChangeEquipment>(AIM_INSERT_SECOND)->Init(Equipment, vehicle);
  return AR_DONE;
}

void ActionGetEquipment::FinishAction() { GetOwner<Human>()->SetAnimatorBool("IsEquiped", true); }

}  // namespace vantor::realtimeoperations
