#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::shop {

// An article of the shop, or a stored item.
class ItemContext : public GameContext {
 public:
  int EntityId = 0;
  int SortIndex = 0;

  Property<std::string> Name, SpriteName;
  FIELDS(ItemContext, BASE(GameContext), Name, SpriteName)
};

// A list of the shop or of the inventory.
class CategoryContext : public GameContext {
 public:
  explicit CategoryContext(std::string category = "") : Category(std::move(category)) {}

  std::string Category;  // a ShopItemCategory's name

  Collection<Ptr<ItemContext>> Items;
  Property<int> NewItems;
  Property<bool> IsActive, IsWaitingForServer;
  FIELDS(CategoryContext, BASE(GameContext), Items, NewItems, IsActive, IsWaitingForServer)
};

class ShopCategoryContext : public CategoryContext {
 public:
  using CategoryContext::CategoryContext;
  FIELDS(ShopCategoryContext, BASE(CategoryContext))
};

class InventoryCategoryContext : public CategoryContext {
 public:
  using CategoryContext::CategoryContext;
  FIELDS(InventoryCategoryContext, BASE(CategoryContext))
};

}  // namespace vantor::shop
