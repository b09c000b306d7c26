#pragma once
#include "game/Core/RecordText.h"
#include "game/Features/Shop/Data/ShopItemCategory.h"

namespace vantor::shop {

struct OpenShopData : Object {
  ShopItemCategory Category = ShopItemCategory::None;
};

struct ChooseShopCategoryData : Object {
  std::string category;  // a name of ShopItemCategory
  std::string mode;      // "Shop" or "Inventory"
};

struct ShopItemCountData : Object {
  int newItemCount = 0;
  std::string category;  // a name of ShopItemCategory
};

struct ShopItemClickedData : Object {
  int EntityId = 0;
};

struct BoosterBoughtData : Object {
  int ItemId = 0;  // the server's id
  std::string TypeId;
  int Amount = 0;
  bool PlayAudio = false;

  std::string ToText() const override { return core::RecordText({{"ItemId", ItemId}, {"TypeId", TypeId}}); }
};

// Asks the player whether to use a booster now.
struct BoosterActivationData : Object {
  int ItemId = 0;  // the stored item's entity
  std::string TypeId;

  std::string ToText() const override { return core::RecordText({{"ItemId", ItemId}, {"TypeId", TypeId}}); }
};

}  // namespace vantor::shop
