#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::shop {

struct ShopItemCountData;

// How many articles are new, in all and by list.
class ShopNewItemsCountContext : public GameContext {
 public:
  Property<int> NewItemsCount, BuildingsNewItemsCount, DecorationNewItemsCount, ConsumableNewItemsCount, CurrencyNewItemsCount;
  FIELDS(ShopNewItemsCountContext, BASE(GameContext), NewItemsCount, BuildingsNewItemsCount, DecorationNewItemsCount,
         ConsumableNewItemsCount, CurrencyNewItemsCount)

 protected:
  void SetEventListeners() override;

 private:
  void OnUpdateNewItemsCount(const Ptr<ShopItemCountData>& data);
};

}  // namespace vantor::shop
