#include "game/Features/Shop/Utils/ShopItemEntity.h"

#include <cmath>

#include "game/Backend/ConstructionTypes/ServerConstructionType.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Shop/Components/ItemComponents.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"

namespace vantor::shop {

using constructions::TypeComponent;
using constructions::UniqueComponent;
using currency::CurrencyComponent;
using locking::LockedByConstructionLevelComponent;
using locking::LockedByObjectiveCountComponent;

static int CreateFromTable(core::EntityManager& entities, const Ptr<core::AttributeTable>& table, const std::string& typeId) {
  const auto blueprint = New<core::Blueprint>();
  blueprint
      ->AddComponentTypes<TypeComponent, ServerIdComponent, ItemCategoryComponent, ItemViewComponent, constructions::ConstructionComponent,
                          ConstructionViewComponent, CurrencyComponent, InflationComponent, locking::LockableComponent,
                          LockedByConstructionLevelComponent, LockedByObjectiveCountComponent, ShopItemVisibilityComponent, UniqueComponent,
                          SortingOrderComponent, BoosterComponent, ShopCreditsComponent>();
  table->SetValue(AttributeKey<&TypeComponent::TypeId>(), typeId);
  table->SetValue(AttributeKey<&ItemViewComponent::SpriteName>(), ShopItemTextConverter::GetShopItemCombinedSpriteName(typeId));
  return entities.CreateEntity(blueprint, table);
}

int CreateShopItem(core::EntityManager& entities, const backend::constructiontypes::ServerConstructionType& type) {
  const auto level = type.Levels.empty() ? backend::constructiontypes::ServerConstructionLevel() : type.Levels.front();
  const bool isDecoration = type.CanBeStored && !TypeIdComparator::IsAntennaOrStatue(type.TypeId);
  const auto table = New<core::AttributeTable>();
  table->SetValue(AttributeKey<&ItemViewComponent::Name>(), ShopItemTextConverter::GetShopItemName(type.TypeId));
  table->SetValue(AttributeKey<&ConstructionViewComponent::SpriteName>(), ShopItemTextConverter::GetShopItemCarSpriteName(type.TypeId));
  table->SetValue(AttributeKey<&ItemCategoryComponent::Category>(),
                  isDecoration ? ShopItemCategory::Decoration : ShopItemCategory::Building);
  table->SetValue(AttributeKey<&CurrencyComponent::Credits>(), level.Cost);
  table->SetValue(AttributeKey<&CurrencyComponent::EMeralds>(), level.EmCost);
  table->SetValue(AttributeKey<&CurrencyComponent::TYP>(), level.TYPCost);
  table->SetValue(AttributeKey<&CurrencyComponent::REP>(), level.REPCost);
  table->SetValue(AttributeKey<&InflationComponent::Inflation>(), level.InflationCost);
  table->SetValue(AttributeKey<&SortingOrderComponent::Index>(), type.SortIndex);
  table->SetValue(AttributeKey<&LockedByConstructionLevelComponent::ConstructionTypeId>(), level.RequiredConstruction);
  table->SetValue(AttributeKey<&LockedByConstructionLevelComponent::RequiredLevel>(), level.RequiredConstructionLevel);
  table->SetValue(AttributeKey<&LockedByObjectiveCountComponent::RequiredObjectiveType>(), level.RequiredObjectiveType);
  table->SetValue(AttributeKey<&LockedByObjectiveCountComponent::RequiredObjectiveCount>(), level.RequiredObjectiveCount);
  table->SetValue(AttributeKey<&UniqueComponent::Unique>(), type.Unique);
  return CreateFromTable(entities, table, type.TypeId);
}

int CreateShopItem(core::EntityManager& entities, const backend::shop::ServerShopItem& article) {
  const auto table = New<core::AttributeTable>();
  table->SetValue(AttributeKey<&ItemViewComponent::Name>(), ShopItemTextConverter::GetItemName(article));
  table->SetValue(AttributeKey<&ItemViewComponent::CarSpriteName>(), ShopItemTextConverter::GetShopItemCarSpriteName(article.Id));
  table->SetValue(AttributeKey<&ItemCategoryComponent::Category>(), article.Category);
  table->SetValue(AttributeKey<&CurrencyComponent::EMeralds>(), article.EMeraldsPrice);
  table->SetValue(AttributeKey<&SortingOrderComponent::Index>(), article.SortIndex);
  table->SetValue(AttributeKey<&BoosterComponent::Target>(), article.Target);
  table->SetValue(AttributeKey<&BoosterComponent::NumberOfEvents>(), article.NumberOfEvents);
  table->SetValue(AttributeKey<&BoosterComponent::Duration>(), static_cast<float>(article.Duration) / 60);
  table->SetValue(AttributeKey<&BoosterComponent::BoostFactor>(), article.BoostFactor);
  table->SetValue(AttributeKey<&ShopCreditsComponent::FixedCredits>(), article.FixedCredits);
  table->SetValue(AttributeKey<&ShopCreditsComponent::PercentageCredits>(), article.PercentageCredits);
  table->SetValue(AttributeKey<&ShopCreditsComponent::REP>(), article.REP);
  return CreateFromTable(entities, table, article.Id);
}

int GetSurcharge(const InflationComponent& inflation) {
  return static_cast<int>(std::nearbyint(inflation.Inflation));  // halves round to even
}

int GetCreditsPrice(const CurrencyComponent& price, const Ptr<InflationComponent>& inflation, bool isBeingPositioned) {
  if (!inflation) return price.Credits;
  const int copies = inflation->PlacedItemsAmount + inflation->InventoryItemsAmount - (isBeingPositioned ? 1 : 0);
  return price.Credits + GetSurcharge(*inflation) * copies;
}

// Type ids are ASCII, so their bytes are their UTF-16 code units.
int HashTypeId(std::string_view typeId) {
  uint32_t hash = 0;
  for (const unsigned char character : typeId) hash = hash * 31 + character;
  return static_cast<int>(hash);
}

}  // namespace vantor::shop
