#include "game/Features/ConstructionAreas/Systems/ConstructionAreaSystem.h"

#include "game/Backend/ConstructionAreas/IBackendConstructionAreas.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/ConstructionAreas/Events/ConstructionAreaEvents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::constructionareas {

using constructions::ConstructionEvent;
using constructions::GetTypeId;
using demolishing::DemolishEvent;

void ConstructionAreaSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(ConstructionAreaAction::Init, &ConstructionAreaSystem::OnInit);
  Listen(player::PlayerEvent::Initialized, &ConstructionAreaSystem::OnPlayerInitialized);
  Listen(hqlevel::HqLevelEvent::LevelChanged, &ConstructionAreaSystem::OnHqLevelChanged);
  Listen(DemolishEvent::DemolishingStarted, &ConstructionAreaSystem::UpdateUnlockingCount);
  Listen(DemolishEvent::Demolished, &ConstructionAreaSystem::OnDemolished);
  Listen(DemolishEvent::UpdateAdjacentToBuildableArea, &ConstructionAreaSystem::UpdateAdjacency);
  Listen(ConstructionEvent::ConstructionsInitialized, &ConstructionAreaSystem::OnHqLoaded);
  Listen(visiting::VisitPlayerEvent::VisitedPlayerConstructionsLoaded, &ConstructionAreaSystem::OnHqRebuilt);
  EntityManager->RegisterComponentListeners<DemolitionComponent>(this, &ConstructionAreaSystem::OnDemolitionAdded,
                                                                 &ConstructionAreaSystem::OnDemolitionRemoved);
}

void ConstructionAreaSystem::DeInit() { EntityManager->RemoveComponentListeners<DemolitionComponent>(this); }

// --- Counts

void ConstructionAreaSystem::OnInit() {
  const auto onLoaded = [this] {
    UpdateCounts();
    EventManager->QueueEvent(ConstructionAreaEvent::Initialized);
  };
  Backend->ConstructionAreas->Init(Then(onLoaded), Backend->DefaultError(backend::MessageErrorCodes::BACKEND_HQ_GET));
}

void ConstructionAreaSystem::OnPlayerInitialized(int entityId) {
  if (areas) {
    auto& logger = Logger<ConstructionAreaSystem>();
    return logger.LogError("Another player was already added and used as user: {0}", playerEntityId);
  }
  playerEntityId = entityId;
  areas = EntityManager->GetComponent<PlayerConstructionAreasComponent>(entityId);
  UpdateCounts();
}

void ConstructionAreaSystem::OnHqLevelChanged(int level) {
  EventManager->QueueEvent(ConstructionEvent::UpdateEducationCenter, level);
  UpdateMaximum();
}

void ConstructionAreaSystem::OnDemolished(const Ptr<demolishing::DemolishData>& data) {
  if (!areas || visiting::Visit::IsOn) return;
  if (!Backend->ConstructionAreas->IsConstructionArea(GetTypeId(*EntityManager, data->EntityId))) return;
  SetCount(&PlayerConstructionAreasComponent::UnlockedAreasCount, areas->UnlockedAreasCount + 1,
           ConstructionAreaEvent::UnlockedAreasCountChanged);
}

void ConstructionAreaSystem::OnHqLoaded() {
  UpdateAdjacency();
  areaCount = Backend->ConstructionAreas->GetInitialUnlockedConstructionAreaCount() + static_cast<int>(FindStandingAreas().size());
}

// Clearings may have ended while the player was away.
void ConstructionAreaSystem::OnHqRebuilt() {
  UpdateAdjacency();
  if (visiting::Visit::IsOn) return;
  SetCount(&PlayerConstructionAreasComponent::UnlockedAreasCount, areaCount - static_cast<int>(FindStandingAreas().size()),
           ConstructionAreaEvent::UnlockedAreasCountChanged);
}

void ConstructionAreaSystem::UpdateCounts() {
  SetCount(&PlayerConstructionAreasComponent::UnlockedAreasCount, Backend->ConstructionAreas->GetInitialUnlockedConstructionAreaCount(),
           ConstructionAreaEvent::UnlockedAreasCountChanged);
  UpdateUnlockingCount();
  UpdateMaximum();
}

void ConstructionAreaSystem::UpdateUnlockingCount() {
  const auto demolitions = EntityManager->ComponentsOfType<DemolitionComponent>();
  SetCount(&PlayerConstructionAreasComponent::UnlockingAreasCount,
           static_cast<int>(std::ranges::count_if(demolitions, &DemolitionComponent::IsDemolishing)),
           ConstructionAreaEvent::UnlockingAreasCountChanged);
}

void ConstructionAreaSystem::UpdateMaximum() {
  const int headquarterLevel = Backend->HqLevel->GetCurrentHQLevel();
  if (headquarterLevel == 0) return;
  const int maximum = Backend->HqLevel->GetMaximumUnlockedConstructionAreas(headquarterLevel);
  const bool isNew = SetCount(&PlayerConstructionAreasComponent::MaxUnlockedAreas, maximum, ConstructionAreaEvent::MaxUnlockedAreasChanged);
  if (isNew && maximum > 0) EventManager->QueueEvent(tutorial::OneTimeHintEvents::ConstructionAreaBuyable);
}

bool ConstructionAreaSystem::SetCount(int PlayerConstructionAreasComponent::* count, int value, EventWith<int> changed) {
  if (!areas || std::exchange((*areas).*count, value) == value) return false;
  EventManager->QueueEvent(changed, playerEntityId);
  return true;
}

// --- Which areas can be cleared

void ConstructionAreaSystem::OnDemolitionRemoved(int entityId, const Ptr<DemolitionComponent>& demolition) {
  UpdateAdjacency();
  UpdateUnlockingCount();
}

// An area can be cleared once one of its neighbours is gone, unless it touches building land from the beginning.
void ConstructionAreaSystem::UpdateAdjacency() {
  const auto standing = FindStandingAreas();
  for (const auto& [typeId, entityId] : standing) {
    const auto neighbors = Backend->ConstructionAreas->GetLockingNeighbors(typeId);
    const bool isAdjacent = neighbors.empty() || !std::ranges::all_of(neighbors, [&](const auto& type) { return standing.contains(type); });
    auto& demolition = *EntityManager->GetComponent<DemolitionComponent>(entityId);
    if (std::exchange(demolition.AdjacentToBuildableArea, isAdjacent) != isAdjacent)
      EventManager->QueueEvent(ConstructionAreaEvent::IsAdjacentToBuildableAreaChanged, entityId);
  }
}

std::map<std::string, int> ConstructionAreaSystem::FindStandingAreas() const {
  std::map<std::string, int> standing;
  for (const int entityId : EntityManager->EntitiesWithComponent<DemolitionComponent>())
    if (const auto typeId = GetTypeId(*EntityManager, entityId); Backend->ConstructionAreas->IsConstructionArea(typeId))
      standing[typeId] = entityId;
  return standing;
}

}  // namespace vantor::constructionareas
