#pragma once
#include "game/Features/Shop/Contexts/CategoryContext.h"
#include "game/Features/Shop/Data/ShopModes.h"

namespace vantor::shop {

// The stored items of one category.
class InventoryCategoryContext : public CategoryContext {
 public:
  explicit InventoryCategoryContext(ShopItemCategory category) : CategoryContext(category, ModeInventory) {}
  FIELDS(InventoryCategoryContext, BASE(CategoryContext))

 protected:
  bool OnIsValidItemToAdd(const ItemContext& item) const override { return item.Amount != 0; }
  void OnItemShown(ItemContext& item) override;
};

}  // namespace vantor::shop
