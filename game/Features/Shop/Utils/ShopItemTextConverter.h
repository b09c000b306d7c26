#pragma once

#include <string>

namespace vantor::backend::shop {
struct ServerShopItem;
}

namespace vantor::shop {

struct BoosterComponent;

// The text keys and pictures of an item, by its type id.
struct ShopItemTextConverter {
  static std::string GetShopItemName(const std::string& typeId);
  static std::string GetPackName(int credits, int rep);                         // "5000 Currency.Credits"
  static std::string GetItemName(const backend::shop::ServerShopItem& item);    // packs keep the server's name
  static std::string GetShopItemCombinedSpriteName(const std::string& typeId);  // empty for an unknown or malformed id
  static std::string GetShopItemCarSpriteName(const std::string& typeId);       // a depot's vehicle
  static std::string GetBoosterDuration(const BoosterComponent& booster);       // "3 Time.Hour"
  static int GetBoosterPercent(const BoosterComponent& booster);                // what it adds
  static std::string DescribeBooster(const BoosterComponent& booster);          // a text
};

}  // namespace vantor::shop
