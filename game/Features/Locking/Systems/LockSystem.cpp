#include "game/Features/Locking/Systems/LockSystem.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Locking/Events/LockEvents.h"
#include "game/Features/Operations/Components/OperationComponents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::locking {

using constructions::ConstructionEvent;
using constructions::GetLevel;
using constructions::GetTypeId;
using operations::RealTimeOperationEvent;
using player::PlayerEvent;

void LockSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(ConstructionEvent::ConstructionAdded, &LockSystem::OnConstructionAdded);
  Listen(ConstructionEvent::ConstructionRemoved, &LockSystem::OnConstructionRemoved);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &LockSystem::OnConstructionUpgraded);
  Listen(PlayerEvent::PlayerAdded, &LockSystem::OnPlayerAdded);
  Listen(PlayerEvent::LevelChanged, &LockSystem::OnLevelChanged);
  Listen(PlayerEvent::CountersChanged, &LockSystem::CheckAll<LockedByObjectiveCountComponent>);
  Listen(units::UnitEvent::AvailableUnitsChanged, &LockSystem::OnAvailableUnitsChanged);
  Listen(building::BuildEvent::StreetConnectionChanged, &LockSystem::CheckRescueTeams);
  Listen(RealTimeOperationEvent::Initialized, &LockSystem::CheckAll<LockedByOperationsComponent>);
  Listen(RealTimeOperationEvent::OperationFinished, &LockSystem::CheckAll<LockedByOperationsComponent>);

  const auto listen = [this]<class Component>(void (LockSystem::*onAdded)(int, const Ptr<Component>&)) {
    EntityManager->RegisterComponentListeners<Component>(this, onAdded);
  };
  listen(&LockSystem::OnLockableAdded);
  listen(&LockSystem::OnConditionAdded<LockedByConstructionLevelComponent>);
  listen(&LockSystem::OnConditionAdded<LockedByPlayerLevelComponent>);
  listen(&LockSystem::OnConditionAdded<LockedByObjectiveCountComponent>);
  listen(&LockSystem::OnConditionAdded<LockedByRescueTeamsComponent>);
  listen(&LockSystem::OnConditionAdded<LockedByOperationsComponent>);
}

template <class... Components>
static void RemoveListeners(core::EntityManager& entities, const Object* owner) {
  (entities.RemoveComponentListeners<Components>(owner), ...);
}

void LockSystem::DeInit() {
  RemoveListeners<LockableComponent, LockedByConstructionLevelComponent, LockedByPlayerLevelComponent, LockedByObjectiveCountComponent,
                  LockedByRescueTeamsComponent, LockedByOperationsComponent>(*EntityManager, this);
}

// --- Locks

template <class Condition, class... Facts>
void LockSystem::CheckAll(const Facts&... facts) {
  for (const int entityId : EntityManager->EntitiesWithComponent<Condition>())
    Check(entityId, *EntityManager->GetComponent<Condition>(entityId), facts...);
}

template <class Condition>
void LockSystem::SetFulfilled(int entityId, Condition& condition, bool isFulfilled) {
  if (std::exchange(condition.IsFulfilled, isFulfilled) != isFulfilled) UpdateLock(entityId);
}

template <class... Conditions>
static bool AreFulfilled(const core::EntityManager& entities, int entityId) {
  const auto isFulfilled = [](const auto& condition) { return !condition || condition->IsFulfilled; };
  return (isFulfilled(entities.GetComponent<Conditions>(entityId)) && ...);
}

void LockSystem::UpdateLock(int entityId) {
  const auto lockable = EntityManager->GetComponent<LockableComponent>(entityId);
  if (!lockable) return;
  lockable->IsLocked = !AreFulfilled<LockedByConstructionLevelComponent, LockedByPlayerLevelComponent, LockedByObjectiveCountComponent,
                                     LockedByRescueTeamsComponent, LockedByOperationsComponent>(*EntityManager, entityId);
  EventManager->FireImmediately(lockable->IsLocked ? EventWith<int>(LockEvent::Locked) : LockEvent::Unlocked, entityId);
}

// --- Levels of constructions

void LockSystem::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data) {
  if (visiting::Visit::IsOn || data->IsTemporary) return;
  const auto typeId = GetTypeId(*EntityManager, data->EntityId);
  if (!core::TypeIdComparator::IsStreet(typeId)) constructions.insert(data->EntityId);
  if (requiredTypes.contains(typeId)) CheckConstructionLevels(GetHighestLevels());
}

void LockSystem::OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data) {
  if (constructions.erase(data->EntityId) && !visiting::Visit::IsOn) CheckConstructionLevels(GetHighestLevels());
}

void LockSystem::OnConstructionUpgraded(int entityId) {
  if (constructions.contains(entityId)) CheckConstructionLevels(GetHighestLevels());
}

void LockSystem::CheckConstructionLevels(const ConstructionLevels& levels) {
  for (const int entityId : EntityManager->EntitiesWithComponent<LockedByConstructionLevelComponent>()) {
    auto& condition = *EntityManager->GetComponent<LockedByConstructionLevelComponent>(entityId);
    const auto found = levels.find(condition.ConstructionTypeId);
    if (found != levels.end()) SetFulfilled(entityId, condition, found->second >= condition.RequiredLevel);
  }
}

void LockSystem::Check(int entityId, LockedByConstructionLevelComponent& condition) {
  if (condition.ConstructionTypeId.empty()) return;
  requiredTypes.insert(condition.ConstructionTypeId);
  if (visiting::Visit::IsOn) return;
  const auto levels = GetHighestLevels();
  const auto found = levels.find(condition.ConstructionTypeId);
  SetFulfilled(entityId, condition, found != levels.end() && found->second >= condition.RequiredLevel);
}

LockSystem::ConstructionLevels LockSystem::GetHighestLevels() const {
  ConstructionLevels levels;
  for (const int construction : constructions) {
    int& highest = levels[GetTypeId(*EntityManager, construction)];
    highest = std::max(highest, GetLevel(*EntityManager, construction));
  }
  return levels;
}

// --- The player

void LockSystem::OnPlayerAdded(int entityId) {
  playerId = entityId;
  CheckAll<LockedByPlayerLevelComponent>();
  CheckRescueTeams();
  CheckAll<LockedByObjectiveCountComponent>();
}

void LockSystem::OnLevelChanged(int entityId) {
  if (entityId == playerId) CheckAll<LockedByPlayerLevelComponent>();
}

void LockSystem::Check(int entityId, LockedByPlayerLevelComponent& condition) {
  if (!playerId) return;
  SetFulfilled(entityId, condition, EntityManager->GetComponent<player::ExperienceComponent>(playerId)->Level >= condition.RequiredLevel);
}

void LockSystem::Check(int entityId, LockedByObjectiveCountComponent& condition) {
  if (!playerId || condition.RequiredObjectiveType.empty()) return;
  const int count = EntityManager->GetComponent<player::CountersComponent>(playerId)->GetObjectiveCount(condition.RequiredObjectiveType);
  SetFulfilled(entityId, condition, count >= condition.RequiredObjectiveCount);
}

// --- Units

void LockSystem::CheckRescueTeams() { CheckAll<LockedByRescueTeamsComponent>(FindStrandedUnits()); }

void LockSystem::OnAvailableUnitsChanged(int entityId) {
  if (entityId == playerId) CheckRescueTeams();
}

void LockSystem::Check(int entityId, LockedByRescueTeamsComponent& condition, const std::set<std::string>& strandedUnits) {
  const auto units = playerId ? EntityManager->GetComponent<units::AvailableUnitsComponent>(playerId) : nullptr;
  if (!units) return;
  bool isUpdated = false;
  for (const auto& team : condition.RequiredRescueTeams) {
    const bool areThere = units->GetAvailableUnits(team->TypeId) >= team->Count;
    const bool canLeave = areThere && !strandedUnits.contains(team->TypeId);
    isUpdated |= std::exchange(team->RequireRescueTeamsFullfilled, areThere) != areThere;
    isUpdated |= std::exchange(team->IsFulfilled, canLeave) != canLeave;
  }
  if (isUpdated) EventManager->QueueEvent(LockEvent::LockConditionsUpdated, entityId);
  SetFulfilled(entityId, condition, std::ranges::all_of(condition.RequiredRescueTeams, [](const auto& team) { return team->IsFulfilled; }));
}

std::set<std::string> LockSystem::FindStrandedUnits() const {
  std::set<std::string> stranded;
  for (const int construction : constructions) {
    const auto provider = EntityManager->GetComponent<units::UnitProviderComponent>(construction);
    const auto exit = EntityManager->GetComponent<constructions::ExitComponent>(construction);
    if (provider && exit && !exit->LetsVehiclesOut()) stranded.insert(provider->UnitTypeId);
  }
  return stranded;
}

// --- Operations

void LockSystem::Check(int entityId, LockedByOperationsComponent& condition) {
  bool isUpdated = false;
  for (const auto& operation : condition.RequiredOperations) {
    const bool isWon = IsWon(operation->OperationName);
    isUpdated |= std::exchange(operation->IsFulfilled, isWon) != isWon;
  }
  if (isUpdated) EventManager->QueueEvent(LockEvent::LockConditionsUpdated, entityId);
  SetFulfilled(entityId, condition,
               std::ranges::all_of(condition.RequiredOperations, [](const auto& operation) { return operation->IsFulfilled; }));
}

// An operation that does not exist locks nothing.
bool LockSystem::IsWon(const std::string& operationName) const {
  for (const int entityId : EntityManager->EntitiesWithComponent<operations::MissionHighscoreComponent>()) {
    const auto view = EntityManager->GetComponent<shop::ItemViewComponent>(entityId);
    if (view && view->Name == operationName)
      return EntityManager->GetComponent<operations::MissionHighscoreComponent>(entityId)->Outcome >= operations::MissionOutcome::Bronze;
  }
  return true;
}

}  // namespace vantor::locking
