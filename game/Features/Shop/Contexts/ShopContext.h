#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Shop/Data/ShopItemCategory.h"
#include "game/Shell/GameContext.h"

namespace vantor::hintarrow {
class HintArrowContext;
}

namespace vantor::shop {

class InventoryCategoryContext;
class SelectShopCategoryContext;
class ShopCategoryContext;
class ShopItemButtonAnimationContext;
class ShopItemContext;
class ShopNewItemsCountContext;
class ShopPlayerCurrencyContext;
class ShopTutorialContext;
struct ChooseShopCategoryData;

// The shop and the inventory. It keeps the lists in step with the catalogue and the stock, whether its window is open or not.
class ShopContext : public GameContext {
 public:
  ShopContext();
  ~ShopContext() override;

  Ptr<ShopCategoryContext> ShopBuildingCategory, ShopDecorationCategory, ShopConsumableCategory, ShopCurrencyCategory;
  Ptr<InventoryCategoryContext> InventoryBuildingCategory, InventoryDecorationCategory, InventoryConsumableCategory;
  Ptr<shop::ShopTutorialContext> ShopTutorialContext;
  Ptr<shop::ShopPlayerCurrencyContext> ShopPlayerCurrencyContext;
  Ptr<ShopNewItemsCountContext> ShopItemCountContext;
  Ptr<shop::SelectShopCategoryContext> SelectShopCategoryContext;
  Ptr<shop::ShopItemButtonAnimationContext> ShopItemButtonAnimationContext;
  Ptr<hintarrow::HintArrowContext> HintArrowContext;  // given by the HQ's screen

  Property<int> InventoryItemsCount;
  bool InventoryHasBooster = false;
  FIELDS_IN_SOURCE(ShopContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnPrepare(const GameEvent& event);
  void OnChooseCategory(const Ptr<ChooseShopCategoryData>& choice);
  void OnCloseShop();
  void MarkPreviousItemsOld();

  void OnShopItemAdded(int entityId);
  void OnShopItemUpdated(int entityId);
  void OnShopItemRemoved(const GameEvent& event);
  void SetUpForPlayer(ShopItemContext& card) const;
  template <class Key>
  Ptr<ShopItemContext> FindCard(const Key& entityOrTypeId) const;
  Ptr<ShopCategoryContext> GetShopList(ShopItemCategory category) const;  // null if there is none

  void OnInventoryItemsInitialized(const GameEvent& event);
  void OnInventoryChanged();
  void OnInventorySelectedItem(int entityId);
  Ptr<InventoryCategoryContext> GetInventoryList(ShopItemCategory category) const;

  Ptr<ChooseShopCategoryData> previousCategory;
  int64_t preparedAt = 0;  // server time in milliseconds; 0 while the window is closed
};

}  // namespace vantor::shop
