#pragma once
#include "game/Features/Shop/Contexts/CategoryContext.h"
#include "game/Features/Shop/Data/ShopModes.h"

namespace vantor::shop {

// The articles of one category that can be bought.
class ShopCategoryContext : public CategoryContext {
 public:
  explicit ShopCategoryContext(ShopItemCategory category) : CategoryContext(category, ModeShop) {}

  void SetAllItemsOld();
  FIELDS(ShopCategoryContext, BASE(CategoryContext))

 protected:
  bool OnIsValidItemToAdd(const ItemContext& item) const override;
  void OnItemShown(ItemContext& item) override;
  void OnChooseCategoryCallback() override;

 private:
  bool IsInInventory(const std::string& typeId) const;
};

}  // namespace vantor::shop
