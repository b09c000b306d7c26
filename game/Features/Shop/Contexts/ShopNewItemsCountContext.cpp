#include "game/Features/Shop/Contexts/ShopNewItemsCountContext.h"

#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"

namespace vantor::shop {

void ShopNewItemsCountContext::SetEventListeners() {
  Listen(ShopEvent::UpdateNewItemsCount, &ShopNewItemsCountContext::OnUpdateNewItemsCount);
}

void ShopNewItemsCountContext::OnUpdateNewItemsCount(const Ptr<ShopItemCountData>& data) {
  using enum ShopItemCategory;
  int total = 0;
  for (const auto& [category, count] : {std::pair{Building, &BuildingsNewItemsCount},
                                        {Decoration, &DecorationNewItemsCount},
                                        {Consumable, &ConsumableNewItemsCount},
                                        {Currency, &CurrencyNewItemsCount}}) {
    if (data->category == ToName(category)) *count = data->newItemCount;
    total += count->Get();
  }
  NewItemsCount = total;
}

}  // namespace vantor::shop
