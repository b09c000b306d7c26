/*
 * Removes the boat from the world and gives the transporter its loaded prototype, once the loading
 * time is over and the boat is idle.
 */
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadBoat.h"

#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

void ActionLoadBoat::Init(const Ptr<Car>& boat) { Target = boat; }

ActionResult ActionLoadBoat::UpdateAction(float) {
  const auto transporter = Owner->GetPrototype<MedicalDepartment_Boat_Transporter_Empty>();
  if (!Target || !transporter) return AR_DONE;
  // The time also runs while the boat is busy, so a boat that falls idle late is taken at once.
  if (Target->HasAnyActions() || timeActive < transporter->UnloadSpeed) return AR_CONTINUE;
  Target->DestroySelf();
  Owner->SetPrototype("SQUAD_BOAT_TRANSPORTER");
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
