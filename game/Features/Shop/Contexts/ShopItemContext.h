#pragma once
#include "game/Features/Shop/Contexts/CategoryContext.h"

namespace vantor::shop {

// The card of one article in the shop.
class ShopItemContext : public ItemContext {
 public:
  std::string ConstructionBlueprintId;  // the article's type id
  Property<bool> LockedByProgress;
  Property<std::string> LockReason;  // a text key
  Property<std::string> LockData;    // the number that this text shows
  FIELDS(ShopItemContext, BASE(ItemContext), LockedByProgress, LockReason, LockData)
};

}  // namespace vantor::shop
