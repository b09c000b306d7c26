/*
 * Turns depot entities into the player's unit counts and applies requests to block or free units.
 * Component listeners fill unitProviders, UpdateProvidedUnits writes a unit type and count into
 * the depot's component, and UpdateExistingUnits copies the active depots into availableUnits and
 * queues the change events. Block and free requests bypass the depots and edit availableUnits
 * directly. That pointer is empty until OnPlayerAdded runs, so depot changes before then are held
 * only in unitProviders.
 */
#include "game/Features/Units/Systems/UnitSystem.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Research/IBackendResearch.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Units/Utils/UnitUtils.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::units {

using constructions::TypeComponent;
using upgrading::ConstructionLevelComponent;

// The request leaves AutoMission at false, so the unit is blocked for an operation. The count
// changes only when the queued event reaches OnBlockUnits.
void UnitSystem::AddBlockedUnit(core::EventManager& events, const std::string& unitType) {
  auto data = New<BlockUnitsData>();
  data->UnitTypeQuantities[unitType] = 1;
  events.QueueEvent(UnitAction::BlockUnits, data);
}

// Must pair with an earlier AddBlockedUnit for the same type; otherwise DecreaseBlockedUnits finds
// too few blocked units and logs an error.
void UnitSystem::RemoveBlockedUnit(core::EventManager& events, const std::string& unitType) {
  auto data = New<FreeUnitsData>();
  data->UnitTypeQuantities[unitType] = 1;
  events.QueueEvent(UnitAction::FreeUnits, data);
}

void UnitSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(player::PlayerEvent::PlayerAdded, &UnitSystem::OnPlayerAdded);
  Listen(building::BuildEvent::ConstructionFinished, &UnitSystem::OnConstructionFinished);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &UnitSystem::OnConstructionUpgraded);
  Listen(UnitAction::BlockUnits, &UnitSystem::OnBlockUnits);
  Listen(UnitAction::FreeUnits, &UnitSystem::OnFreeUnits);
  Listen(automissions::AutoMissionEvent::Initialized, &UnitSystem::UpdateExistingUnits);

  EntityManager->RegisterComponentListeners(this, &UnitSystem::OnUnitProviderAdded, &UnitSystem::OnUnitProviderRemoved);
  // Type and level need listeners of their own because UpdateProvidedUnits does nothing until the
  // depot has both.
  EntityManager->RegisterComponentListeners<TypeComponent>(this, &UnitSystem::OnDepotCompleted<TypeComponent>);
  EntityManager->RegisterComponentListeners<ConstructionLevelComponent>(this, &UnitSystem::OnDepotCompleted<ConstructionLevelComponent>);
}

// The three component types match those registered in Init; a component listener added there needs
// its counterpart here.
void UnitSystem::DeInit() {
  EntityManager->RemoveComponentListeners<UnitProviderComponent>(this);
  EntityManager->RemoveComponentListeners<TypeComponent>(this);
  EntityManager->RemoveComponentListeners<ConstructionLevelComponent>(this);
}

void UnitSystem::OnPlayerAdded(int entityId) {
  playerEntityId = entityId;
  availableUnits = EntityManager->GetComponent<AvailableUnitsComponent>(entityId);
  // Depots recorded before the player had nowhere to write their counts, so they are written now.
  UpdateExistingUnits();
}

// --- Depots

void UnitSystem::OnUnitProviderAdded(int entityId, const Ptr<UnitProviderComponent>& component) {
  // During a visit no depot is recorded, so the player's own counts stay as they are.
  if (visiting::Visit::IsOn) return;
  auto* provider = GetUnitProvider(entityId);
  // An entity already in the list reuses its entry, so it never has two.
  if (!provider) provider = &unitProviders.emplace_back();
  *provider = {entityId, component};
  UpdateProvidedUnits(*provider);
  // An inactive depot is recorded but not counted until OnConstructionFinished activates it.
  if (component->IsActive) UpdateExistingUnits();
}

void UnitSystem::OnUnitProviderRemoved(int entityId, const Ptr<UnitProviderComponent>& component) {
  // The entry goes first, so the update below no longer reads this depot.
  std::erase_if(unitProviders, [&](const UnitProvider& provider) { return provider.EntityId == entityId; });
  if (component->IsActive && !visiting::Visit::IsOn) UpdateExistingUnits();
}

// A depot's type and level may be added after its provider.
template <class Component>
void UnitSystem::OnDepotCompleted(int entityId, const Ptr<Component>&) {
  // The listeners also report constructions that provide no units; those have no entry and are
  // ignored.
  if (GetUnitProvider(entityId)) OnConstructionUpgraded(entityId);
}

void UnitSystem::OnConstructionFinished(int entityId) {
  const auto* provider = visiting::Visit::IsOn ? nullptr : GetUnitProvider(entityId);
  // An active depot is counted already, so a repeated event changes nothing.
  if (!provider || provider->Component->IsActive) return;
  provider->Component->IsActive = true;
  UpdateProvidedUnits(*provider);
  UpdateExistingUnits();
}

void UnitSystem::OnConstructionUpgraded(int entityId) {
  // The depot's component is refreshed first, since UpdateExistingUnits only copies the count
  // stored there.
  if (const auto* provider = GetUnitProvider(entityId)) UpdateProvidedUnits(*provider);
  UpdateExistingUnits();
}

// Returns null for an entity that is not a recorded depot. The result points into unitProviders,
// so it must not be kept once an entry is added or erased.
UnitSystem::UnitProvider* UnitSystem::GetUnitProvider(int entityId) {
  const auto found = std::ranges::find(unitProviders, entityId, &UnitProvider::EntityId);
  return found == unitProviders.end() ? nullptr : &*found;
}

void UnitSystem::UpdateProvidedUnits(const UnitProvider& provider) {
  const auto type = EntityManager->GetComponent<TypeComponent>(provider.EntityId);
  const auto level = EntityManager->GetComponent<ConstructionLevelComponent>(provider.EntityId);
  // With either one missing, the component keeps its old values, and OnDepotCompleted calls again
  // when it arrives.
  if (!type || !level) return;
  const auto depot = Backend->ConstructionTypes->GetConstructionType(type->TypeId);
  auto provided = UnitUtils::GetTotalProvidedUnits(depot, level->Level);
  // Without a table entry the result above is empty, so the vehicle of this depot type and its
  // count from research take its place. If no vehicle matches either, the count stays 0 and
  // UpdateExistingUnits passes the depot over.
  if (const auto* vehicle = depot ? nullptr : UnitTypes::FindOfDepot(type->TypeId))  // the server's table may lack it for a while
    provided = {vehicle->Id, Backend->Research->GetUnitCount(vehicle->Id)};
  provider.Component->UnitTypeId = provided.UnitTypeId;
  provider.Component->UnitCount = provided.UnitCount;
}

void UnitSystem::UpdateExistingUnits() {
  if (!availableUnits) return;
  for (const auto& [entityId, depot] : unitProviders) {
    if (!depot->IsActive || depot->UnitCount < 1 || depot->UnitTypeId.empty()) continue;
    availableUnits->SetExistingOwnedUnits(depot->UnitTypeId, depot->UnitCount);
    availableUnits->SetDepotLevel(depot->UnitTypeId, constructions::GetLevel(*EntityManager, entityId));
  }
  // Both events go out even if no count changed, since nothing is compared with the old values.
  EventManager->QueueEvent(UnitEvent::ExistingUnitsChanged, playerEntityId);
  EventManager->QueueEvent(UnitEvent::AvailableUnitsChanged, playerEntityId);
}

// --- Blocks

void UnitSystem::OnBlockUnits(const Ptr<BlockUnitsData>& data) {
  if (!RequireUnits()) return;
  bool hasChanged = false;
  for (const auto& [typeId, count] : data->UnitTypeQuantities) {
    // Skipping counts below 1 keeps a block request from lowering the blocked number.
    if (count < 1) continue;
    // Adds to what is blocked already: with 2 blocked, a request for 1 stores 3. AutoMission goes
    // to both calls so that the number is read and written under the same flag.
    availableUnits->SetBlockedUnits(typeId, availableUnits->GetBlockedUnits(typeId, data->AutoMission) + count, data->AutoMission);
    hasChanged = true;
  }
  if (hasChanged) EventManager->QueueEvent(UnitEvent::AvailableUnitsChanged, playerEntityId);
}

void UnitSystem::OnFreeUnits(const Ptr<FreeUnitsData>& data) {
  if (!RequireUnits()) return;
  bool hasChanged = false;
  for (const auto& [typeId, count] : data->UnitTypeQuantities) {
    if (count < 1) continue;
    DecreaseBlockedUnits(typeId, count, data->AutoMission);
    // Queued once per type, whatever the count: freeing three units of one type sends one event.
    EventManager->QueueEvent(constructions::ConstructionEvent::AddUsedCar, typeId);
    hasChanged = true;
  }
  if (hasChanged) EventManager->QueueEvent(UnitEvent::AvailableUnitsChanged, playerEntityId);
}

void UnitSystem::DecreaseBlockedUnits(const std::string& typeId, int count, bool autoMission) {
  const int blocked = availableUnits->GetBlockedUnits(typeId, autoMission);
  // Freeing too many is logged but still carried out down to zero: with 1 blocked and 3 to free, 0
  // is stored, never -2.
  if (blocked < count) Logger(this).LogError("Less units blocked ({0}) than should be freed ({1}) for type '{2}'.", blocked, count, typeId);
  availableUnits->SetBlockedUnits(typeId, std::max(blocked - count, 0), autoMission);
}

// A block or free request without the player's component is logged and dropped.
// UpdateExistingUnits returns silently instead, because depots may come before the player.
bool UnitSystem::RequireUnits() const {
  if (!availableUnits) Logger(this).LogError("No available units component of current player.");
  return bool(availableUnits);
}

}  // namespace vantor::units
