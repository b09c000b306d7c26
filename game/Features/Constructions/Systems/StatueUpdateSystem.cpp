#include "game/Features/Constructions/Systems/StatueUpdateSystem.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"

namespace vantor::constructions {

void StatueUpdateSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(ConstructionEvent::ConstructionTypesInitialized, &StatueUpdateSystem::OnConstructionTypesInitialized);
  Listen(ConstructionEvent::ConstructionContextAdded, &StatueUpdateSystem::OnConstructionContextAdded);
  Listen(inventory::InventoryEvent::AmountChanged, &StatueUpdateSystem::OnInventoryItemAmountChanged);
  Listen(player::PlayerEvent::CountersChanged, &StatueUpdateSystem::OnCountersChanged);
}

std::string StatueUpdateSystem::GetVisualization(const std::string& typeId, int level) {
  return TypeIdComparator::IsStatueWithLevel(typeId) ? typeId.substr(0, typeId.size() - 1) + std::to_string(level) : typeId;
}

void StatueUpdateSystem::ShowLevel(shop::ItemViewComponent& view, const std::string& typeId, int level) {
  const auto atLevel = GetVisualization(typeId, level);
  view.Name = shop::ShopItemTextConverter::GetShopItemName(atLevel);
  view.SpriteName = shop::ShopItemTextConverter::GetShopItemCombinedSpriteName(atLevel);
}

void StatueUpdateSystem::OnConstructionTypesInitialized(const Ptr<ConstructionTypesInitializedData>& data) {
  upgradeableConstructions.clear();
  for (const auto& type : *data->ConstructionTypes)
    if (TypeIdComparator::IsStatue(type->TypeId)) upgradeableConstructions.push_back(type);
}

// The highest level whose requirement is met counts, even if a lower one's is not.
static int GetUpgradeLevel(const backend::constructiontypes::ServerConstructionType& type, const player::CountersComponent& counters) {
  int reached = 1;
  for (size_t i = 0; i < type.Levels.size(); ++i) {
    const auto& level = type.Levels[i];
    const int count = counters.GetObjectiveCount(level.RequiredObjectiveType);
    if (count >= level.RequiredObjectiveCount) reached = static_cast<int>(i) + 1;
  }
  return reached;
}

void StatueUpdateSystem::OnCountersChanged(int playerEntityId) {
  const auto counters = EntityManager->GetComponent<player::CountersComponent>(playerEntityId);
  if (!counters) return;
  for (const auto& type : upgradeableConstructions) {
    currentStatueLevel[type->TypeId] = GetUpgradeLevel(*type, *counters);
    FireStatueUpdateEvent(type->TypeId);
  }
  EventManager->FireImmediately(ConstructionEvent::StatueUpdateComplete);
}

void StatueUpdateSystem::OnConstructionContextAdded(const Ptr<ConstructionContext>& construction) {
  const std::string typeId = construction->TypeId;
  const auto level = currentStatueLevel.find(typeId);
  if (level == currentStatueLevel.end() || !TypeIdComparator::IsStatueWithLevel(typeId)) return;
  construction->Visualization = GetVisualization(typeId, construction->VisitingPlayer ? construction->Level.Get() : level->second);
  FireStatueUpdateEvent(typeId);
}

void StatueUpdateSystem::OnInventoryItemAmountChanged(int itemEntityId) {
  const auto type = EntityManager->GetComponent<TypeComponent>(itemEntityId);
  if (!type || !currentStatueLevel.contains(type->TypeId)) return;
  if (const auto view = EntityManager->GetComponent<shop::ItemViewComponent>(itemEntityId))
    ShowLevel(*view, type->TypeId, currentStatueLevel[type->TypeId]);
  FireStatueUpdateEvent(type->TypeId);
}

void StatueUpdateSystem::FireStatueUpdateEvent(const std::string& typeId) {
  auto data = New<StatueUpdateData>();
  data->TypeId = typeId;
  data->Level = currentStatueLevel[typeId];
  EventManager->FireImmediately(ConstructionEvent::StatueUpdate, data);
}

}  // namespace vantor::constructions
