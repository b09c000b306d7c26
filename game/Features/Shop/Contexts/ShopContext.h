#pragma once
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Shop/Contexts/CategoryContext.h"
#include "game/Features/Shop/Contexts/SelectShopCategoryContext.h"

namespace vantor::shop {

class ShopTutorialContext : public GameContext {
 public:
  Property<bool> ShopDecorationHintArrow, ShopBuildingHintArrow, ButtonBlockerActive, CloseButtonBlockerActive;
  FIELDS(ShopTutorialContext, BASE(GameContext), ShopDecorationHintArrow, ShopBuildingHintArrow, ButtonBlockerActive,
         CloseButtonBlockerActive)
};

// The player's money as the shop shows it; -1 while unknown.
class ShopPlayerCurrencyContext : public GameContext {
 public:
  Property<int> Credits{-1}, Emeralds{-1}, TYP{-1}, REP{-1};
  FIELDS(ShopPlayerCurrencyContext, BASE(GameContext), Credits, Emeralds, TYP, REP)
};

// How many articles are new, in all and by list.
class ShopNewItemsCountContext : public GameContext {
 public:
  Property<int> NewItemsCount, BuildingsNewItemsCount, DecorationNewItemsCount, ConsumableNewItemsCount, CurrencyNewItemsCount;
  FIELDS(ShopNewItemsCountContext, BASE(GameContext), NewItemsCount, BuildingsNewItemsCount, DecorationNewItemsCount,
         ConsumableNewItemsCount, CurrencyNewItemsCount)
};

// The shop and the inventory.
class ShopContext : public GameContext {
 public:
  Ptr<ShopCategoryContext> ShopBuildingCategory = AddSubContext<ShopCategoryContext>("Building");
  Ptr<ShopCategoryContext> ShopDecorationCategory = AddSubContext<ShopCategoryContext>("Decoration");
  Ptr<ShopCategoryContext> ShopConsumableCategory = AddSubContext<ShopCategoryContext>("Consumable");
  Ptr<ShopCategoryContext> ShopCurrencyCategory = AddSubContext<ShopCategoryContext>("Currency");
  Ptr<InventoryCategoryContext> InventoryBuildingCategory = AddSubContext<InventoryCategoryContext>("Building");
  Ptr<InventoryCategoryContext> InventoryDecorationCategory = AddSubContext<InventoryCategoryContext>("Decoration");
  Ptr<InventoryCategoryContext> InventoryConsumableCategory = AddSubContext<InventoryCategoryContext>("Consumable");
  Ptr<shop::ShopTutorialContext> ShopTutorialContext = AddSubContext<shop::ShopTutorialContext>();
  Ptr<shop::ShopPlayerCurrencyContext> ShopPlayerCurrencyContext = AddSubContext<shop::ShopPlayerCurrencyContext>();
  Ptr<ShopNewItemsCountContext> ShopItemCountContext = AddSubContext<ShopNewItemsCountContext>();
  Ptr<shop::SelectShopCategoryContext> SelectShopCategoryContext = AddSubContext<shop::SelectShopCategoryContext>();

  Ptr<hintarrow::HintArrowContext> HintArrowContext;  // given by the HQ's screen
  Property<int> InventoryItemsCount;
  FIELDS(ShopContext, BASE(GameContext), ShopBuildingCategory, ShopDecorationCategory, ShopConsumableCategory, ShopCurrencyCategory,
         InventoryBuildingCategory, InventoryDecorationCategory, InventoryConsumableCategory, ShopTutorialContext,
         ShopPlayerCurrencyContext, ShopItemCountContext, SelectShopCategoryContext, HintArrowContext, InventoryItemsCount)
};

}  // namespace vantor::shop
