#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::shop {

// Which list of the shop or the inventory the player looks at.
class SelectShopCategoryContext : public GameContext {
 public:
  Property<std::string> ShopMode{"Shop"};  // or "Inventory"
  Property<std::string> ShopCategoryActive{"Building"};
  Property<bool> IsSelectionScreenVisible, FullShop, ButtonsInteractable;
  Property<bool> InRescueBase, InOperationMap, InRealTimeEvent;

  Property<bool> IsBuildingButtonClicked, IsDecorationButtonClicked, IsConsumablesButtonClicked, IsCurrencyButtonClicked;
  Property<bool> ShopBuildingButtonHighlight, ShopDecorationButtonHighlight, ShopConsumablesButtonHighlight, ShopCurrencyButtonHighlight;
  Property<bool> InventoryBuildingButtonHighlight, InventoryDecorationButtonHighlight, InventoryConsumablesButtonHighlight;
  Property<int> InventoryItemsCount, InventoryBuildingsCount, InventoryDecorationsCount, InventoryConsumablesCount;
  Property<bool> ShowInventoryBuildingButton;

  Property<std::string> HintText;
  Property<bool> ShowActiveSupervisors, ShowHintArrow, ShopBuildingHintArrow, ShopDecorationHintArrow;
  FIELDS(SelectShopCategoryContext, BASE(GameContext), ShopMode, ShopCategoryActive, IsSelectionScreenVisible, FullShop,
         ButtonsInteractable, InRescueBase, InOperationMap, InRealTimeEvent, IsBuildingButtonClicked, IsDecorationButtonClicked,
         IsConsumablesButtonClicked, IsCurrencyButtonClicked, ShopBuildingButtonHighlight, ShopDecorationButtonHighlight,
         ShopConsumablesButtonHighlight, ShopCurrencyButtonHighlight, InventoryBuildingButtonHighlight, InventoryDecorationButtonHighlight,
         InventoryConsumablesButtonHighlight, InventoryItemsCount, InventoryBuildingsCount, InventoryDecorationsCount,
         InventoryConsumablesCount, ShowInventoryBuildingButton, HintText, ShowActiveSupervisors, ShowHintArrow, ShopBuildingHintArrow,
         ShopDecorationHintArrow)
};

}  // namespace vantor::shop
