#include "game/Features/Tutorial/Behaviours/RemoveFirefighterForTutorialBehaviour.h"

#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::tutorial {

void RemoveFirefighterForTutorialBehaviour::OnUpdate() {
  const auto car = GetObject().Get<realtimeoperations::Car>();
  if (!TutorialState::IsTutorialActive || !car) return;
  while (car->GetPassengerCount() > 1) {
    const auto passenger = car->PassengerList.front();
    std::erase(car->PassengerList, passenger);
    std::erase(car->InitialPassengerList, passenger);
    if (passenger) passenger->DestroySelf();
  }
  if (auto& spots = car->ExitVehiclePositionsRight; spots.size() >= 2) spots[0] = spots[1];
  SetEnabled(false);
}

}  // namespace vantor::tutorial
