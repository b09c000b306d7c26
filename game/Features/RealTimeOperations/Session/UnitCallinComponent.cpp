#include "game/Features/RealTimeOperations/Session/UnitCallinComponent.h"

#include "engine/Scene/Time.h"
#include "game/Core/EventManager.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Shell/SceneManager.h"

namespace vantor::realtimeoperations {

static SceneObject& GetHost() { return shell::SceneManager::Instance->GetObject(); }

void UnitCallinComponent::Add(const std::string& unitName) {
  auto spawner = GetHost().Get<UnitCallinComponent>();
  if (!spawner) {
    spawner = GetHost().Add<UnitCallinComponent>();
    spawner->operation = GameSession::Instance().Operation;
  }
  spawner->orderedList.push_back(unitName);
  GameSession::Instance().NumberOfOtherSpawns = static_cast<int>(spawner->orderedList.size());
}

void UnitCallinComponent::OnUpdate() {
  if (waitForNextUnit > 0 || IsLastUnitInTheWay()) {
    waitForNextUnit -= Time::FrameTime();
    return;
  }
  if (orderedList.empty() || !operation) return Destroy();
  const auto unitName = std::move(orderedList.front());
  orderedList.pop_front();
  waitForNextUnit = TIME_BETWEEN_CALLIN;
  Spawn(unitName);
}

void UnitCallinComponent::Spawn(const std::string& unitName) {
  GameSession::Instance().NumberOfOtherSpawns = static_cast<int>(orderedList.size());
  const auto unit = operation->SpawnUnit(unitName);
  if (!unit) return;
  lastCar = As<Car>(unit);
  lastEntry = unit->GetPosition();
  operation->GetEventManager()->QueueEvent(operations::RealTimeOperationEvent::UnitSpawned, Ptr<VantorGameObject>(unit));
}

// It may have to give way at the map's edge. Whatever holds it up there for long doesn't hold up the others.
bool UnitCallinComponent::IsLastUnitInTheWay() const {
  constexpr float roomForAVehicle = 9, longestDelay = 5;
  return lastCar && waitForNextUnit > -longestDelay && glm::distance(lastCar->GetPosition(), lastEntry) < roomForAVehicle;
}

void UnitCallinComponent::ClearList() {
  const auto spawner = GetHost().Get<UnitCallinComponent>();
  if (!spawner) return;
  while (spawner->operation && !spawner->orderedList.empty()) {
    const auto unitName = std::move(spawner->orderedList.front());
    spawner->orderedList.pop_front();
    spawner->Spawn(unitName);
  }
  spawner->Destroy();
}

}  // namespace vantor::realtimeoperations
