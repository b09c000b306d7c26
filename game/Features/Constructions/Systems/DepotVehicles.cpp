#include "game/Features/Constructions/Systems/DepotVehicles.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::constructions {

void DepotVehicles::Init() {
  Listen(ConstructionEvent::AddUsedCar, &DepotVehicles::OnAddUsedCar);
  Listen(operations::RealTimeOperationAction::StartRealTimeOperation, &DepotVehicles::OnStartRealTimeOperation);
  Listen(shell::LoadingEvent::SpwanVehicles, &DepotVehicles::OnSpawnVehicles);
}

void DepotVehicles::OnSpawnVehicles() {
  for (const auto& unitTypeId : std::exchange(usedCarList, {})) EventManager->QueueEvent(ConstructionEvent::ResetDepotVehicle, unitTypeId);
}

}  // namespace vantor::constructions
