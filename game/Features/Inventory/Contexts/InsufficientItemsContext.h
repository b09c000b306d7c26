#pragma once
#include "game/Features/Shop/Data/ShopItemCategory.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::inventory {

// Tells the player that items are missing, and offers the shop's list of them.
class InsufficientItemsContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "InsufficientItems";

  shop::ShopItemCategory Category = shop::ShopItemCategory::None;

  void OnConfirm();
  void OnClose() { Close(false); }
  FIELDS(InsufficientItemsContext, BASE(GameWindowContext), OnConfirm, OnClose)
};

}  // namespace vantor::inventory
