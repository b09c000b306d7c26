#pragma once
#include "game/Features/Shop/Data/ShopItemCategory.h"
#include "game/Features/Shop/Data/ShopModes.h"
#include "game/Shell/GameContext.h"

namespace vantor::shop {

struct OpenShopData;

// Which list of the shop or the inventory the player looks at. It also opens the window at a list when a button elsewhere asks for it.
class SelectShopCategoryContext : public GameContext {
 public:
  Property<std::string> ShopMode{ModeShop};
  Property<bool> IsInventoryMode;
  Property<std::string> ShopCategoryActive{"Building"};
  Property<bool> IsSelectionScreenVisible, FullShop, ButtonsInteractable{true};
  Property<bool> InRescueBase;
  Property<bool> IsBuildingButtonClicked, IsDecorationButtonClicked, IsConsumablesButtonClicked, IsCurrencyButtonClicked;
  Property<bool> ShopBuildingButtonHighlight, ShopDecorationButtonHighlight, ShopConsumablesButtonHighlight, ShopCurrencyButtonHighlight;
  Property<bool> InventoryBuildingButtonHighlight, InventoryDecorationButtonHighlight, InventoryConsumablesButtonHighlight;
  Property<int> InventoryItemsCount, InventoryBuildingsCount, InventoryDecorationsCount, InventoryConsumablesCount;
  Property<bool> ShowInventoryBuildingButton;

  void Update(float seconds) override;
  void SetCategory(ShopItemCategory category);

  // The large buttons of the overview.
  void OnCategoryPreSelectBuilding() { PreSelect(ShopItemCategory::Building, IsBuildingButtonClicked); }
  void OnCategoryPreSelectDecoration() { PreSelect(ShopItemCategory::Decoration, IsDecorationButtonClicked); }
  void OnCategoryPreSelectConsumables() { PreSelect(ShopItemCategory::Consumable, IsConsumablesButtonClicked); }
  void OnCategoryPreSelectCurrency() { PreSelect(ShopItemCategory::Currency, IsCurrencyButtonClicked); }

  // The tabs.
  void OnCategorySelectBuilding() { SetCategory(ShopItemCategory::Building); }
  void OnCategorySelectDecoration() { SetCategory(ShopItemCategory::Decoration); }
  void OnCategorySelectConsumables() { SetCategory(ShopItemCategory::Consumable); }
  void OnCategorySelectCurrency() { SetCategory(ShopItemCategory::Currency); }
  void OnCategorySelectInventory();
  void OnCategorySelectShop();

  FIELDS(SelectShopCategoryContext, BASE(GameContext), ShopMode, IsInventoryMode, ShopCategoryActive, IsSelectionScreenVisible, FullShop,
         ButtonsInteractable, InRescueBase, IsBuildingButtonClicked, IsDecorationButtonClicked, IsConsumablesButtonClicked,
         IsCurrencyButtonClicked, ShopBuildingButtonHighlight, ShopDecorationButtonHighlight, ShopConsumablesButtonHighlight,
         ShopCurrencyButtonHighlight, InventoryBuildingButtonHighlight, InventoryDecorationButtonHighlight,
         InventoryConsumablesButtonHighlight, InventoryItemsCount, InventoryBuildingsCount, InventoryDecorationsCount,
         InventoryConsumablesCount, ShowInventoryBuildingButton, OnCategoryPreSelectBuilding, OnCategoryPreSelectDecoration,
         OnCategoryPreSelectConsumables, OnCategoryPreSelectCurrency, OnCategorySelectBuilding, OnCategorySelectDecoration,
         OnCategorySelectConsumables, OnCategorySelectCurrency, OnCategorySelectInventory, OnCategorySelectShop)

 protected:
  void SetEventListeners() override;

 private:
  void PreSelect(ShopItemCategory category, Property<bool>& isClicked);
  void EndButtonAnimation();
  void InitShopCategorySelection();
  void SetShopCategory(ShopItemCategory category);
  ShopItemCategory ChooseInventoryCategory() const;
  void SetMode(const std::string& mode);
  void Highlight(ShopItemCategory category);

  void OnRescueBaseLoadingFinished();
  void OnRealTimeEventLoadingFinished();
  void OnOperationMapOpened() { SetOperationMapOpen(true); }
  void OnOperationMapClosed() { SetOperationMapOpen(false); }
  void SetOperationMapOpen(bool isOpen);
  void OnChangeButtonsInteractable(bool isInteractable) { ButtonsInteractable = isInteractable; }
  void OnCloseShop();

  void OnRealTimeOperationShopButtonClicked();
  void OnCurrencyShopButtonClicked() { OpenShop(ShopItemCategory::Currency); }
  void OnBuildingShopButtonClicked() { OpenShop(ShopItemCategory::Building); }
  void OnShopBoosterButtonClicked() { OpenShop(ShopItemCategory::Consumable); }
  void OnInventoryButtonClicked() { OpenWindow(ModeInventory, ChooseInventoryCategory()); }
  void OnInventoryBoosterButtonClicked() { OpenWindow(ModeInventory, ShopItemCategory::Consumable); }
  void OnOpenShop(const Ptr<OpenShopData>& data);
  void OpenShop(ShopItemCategory category);
  void OpenWindow(const std::string& mode, ShopItemCategory category);

  float buttonAnimationTimer = 0;
  bool isPreSelectionButtonClicked = false;  // the overview takes one tap
};

}  // namespace vantor::shop
