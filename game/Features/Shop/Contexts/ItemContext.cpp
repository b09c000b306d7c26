#include "game/Features/Shop/Contexts/ItemContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Constructions/Systems/StatueUpdateSystem.h"
#include "game/Features/RealTimeOperations/Data/UnitTypeColorDef.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"

namespace vantor::shop {

static glm::vec4 GetAmountColour(const std::string& typeId) {
  if (TypeIdComparator::IsDecoration(typeId)) return glm::vec4(0, 166, 17, 255) / 255.f;
  if (TypeIdComparator::IsBooster(typeId)) return glm::vec4(0, 170, 170, 255) / 255.f;
  return TypeIdComparator::IsSpecialUnit(typeId) ? realtimeoperations::UnitTypeColorDef::GetUnitTypeColor(typeId) : glm::vec4(0, 0, 0, 1);
}

void ItemContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId) {
  EntityId = entityId;
  Init(eventManager, entityManager);
  TypeId = constructions::GetTypeId(*EntityManager, entityId);
  SortIndex = Get<SortingOrderComponent>()->Index;
  Category = Get<ItemCategoryComponent>()->Category;
  ShopCategoryString = std::string(ToName(Category));
  Name = Get<ItemViewComponent>()->Name;
  SpriteName = Get<ItemViewComponent>()->SpriteName;
  AmountColor = GetAmountColour(TypeId);
  BoostFactor = Get<BoosterComponent>()->BoostFactor;
  Duration = Get<BoosterComponent>()->Duration;
  BoostPercent = ShopItemTextConverter::GetBoosterPercent(*Get<BoosterComponent>());
  DurationText = ShopItemTextConverter::GetBoosterDuration(*Get<BoosterComponent>());
}

void ItemContext::SetEventListeners() { Listen(constructions::ConstructionEvent::StatueUpdate, &ItemContext::OnStatueUpdate); }

void ItemContext::OnStatueUpdate(const Ptr<constructions::StatueUpdateData>& data) {
  if (data->TypeId != TypeId) return;
  const auto view = Get<ItemViewComponent>();
  constructions::StatueUpdateSystem::ShowLevel(*view, TypeId, data->Level);
  Name = view->Name;
  SpriteName = view->SpriteName;
  Logger(this).LogDebug(
      "[ItemContext.OnStatueUpdate] data.TypeId : {0} - data.Level : {1} - itemContext.Name : {2} - itemContext.SpriteName: {3}", TypeId,
      data->Level, Name.Get(), SpriteName.Get());
}

}  // namespace vantor::shop
