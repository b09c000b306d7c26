#pragma once
#include "game/Features/Shop/Contexts/ItemContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::shop {

// A small window in which the player picks one of some items.
class SelectItemContext : public GameWindowContext {
 public:
  static constexpr const char* SceneId = "SelectShopItem";

  Collection<Ptr<ItemContext>> CategoryItems;

  void OnBack() { GoBack(); }
  FIELDS(SelectItemContext, BASE(GameWindowContext), CategoryItems, OnBack)
};

}  // namespace vantor::shop
