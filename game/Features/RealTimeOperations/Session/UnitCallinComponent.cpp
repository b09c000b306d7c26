#include "game/Features/RealTimeOperations/Session/UnitCallinComponent.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

void UnitCallinComponent::Init(const Ptr<core::EventManager>& events, const Ptr<OperationBase>& runningOperation) {
  eventManager = events;
  operation = runningOperation;
}

void UnitCallinComponent::OnUpdate() {
  if (waitForNextUnit > 0) {
    waitForNextUnit -= Time::FrameTime();
    return;
  }
  if (orderedList.empty() || !operation) return Destroy();

  const auto unitName = std::move(orderedList.front());
  orderedList.erase(orderedList.begin());
  waitForNextUnit = TIME_BETWEEN_CALLIN;
  if (const auto unit = operation->SpawnUnit(unitName)) eventManager->QueueEvent(RealTimeOperationEvent::UnitSpawned, unit);
}

void UnitCallinComponent::ClearList() {
  for (const auto& unitName : std::exchange(orderedList, {}))
    if (const auto unit = operation ? operation->SpawnUnit(unitName) : nullptr)
      eventManager->FireImmediately(RealTimeOperationEvent::UnitSpawned, unit);
  Destroy();
}

}  // namespace vantor::realtimeoperations
