#include "game/Features/RealTimeOperations/Session/UnitCallinComponent.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

void UnitCallinComponent::Init(const Ptr<core::EventManager>& events, const Ptr<OperationBase>& runningOperation) {
  eventManager = events;
  operation = runningOperation;
}

void UnitCallinComponent::OnUpdate() {
  if (waitForNextUnit > 0 || IsLastUnitInTheWay()) {
    waitForNextUnit -= Time::FrameTime();
    return;
  }
  if (orderedList.empty() || !operation) return Destroy();

  const auto unitName = std::move(orderedList.front());
  orderedList.erase(orderedList.begin());
  waitForNextUnit = TIME_BETWEEN_CALLIN;
  const auto unit = operation->SpawnUnit(unitName);
  if (!unit) return;
  lastCar = As<Car>(unit);
  lastEntry = unit->GetPosition();
  eventManager->QueueEvent(RealTimeOperationEvent::UnitSpawned, unit);
}

// It may have to give way at the map's edge. Whatever holds it up there for long doesn't hold up the others.
bool UnitCallinComponent::IsLastUnitInTheWay() const {
  constexpr float roomForAVehicle = 9, longestDelay = 5;
  return lastCar && waitForNextUnit > -longestDelay && glm::distance(lastCar->GetPosition(), lastEntry) < roomForAVehicle;
}

void UnitCallinComponent::ClearList() {
  for (const auto& unitName : std::exchange(orderedList, {}))
    if (const auto unit = operation ? operation->SpawnUnit(unitName) : nullptr)
      eventManager->FireImmediately(RealTimeOperationEvent::UnitSpawned, unit);
  Destroy();
}

}  // namespace vantor::realtimeoperations
