#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::shop {

struct CurrencySpecial : Object {
  std::string Type;
  std::string Identifier;
  FIELDS(CurrencySpecial, KEY(Type, "type"), KEY(Identifier, "identifier"))
};

// A package of emeralds, credits and more in the game registry's "currency".
struct CurrencyPackageData : Object {
  std::string Identifier;
  int EMeralds = 0;
  int Credits = 0;
  std::vector<CurrencySpecial> Specials;
  std::string DiscountStart;  // "yyyy-MM-dd HH:mm", in UTC; may be empty
  std::string DiscountStop;
  int ShopPosition = 0;
  int ShopVisibleFromHqLevel = 0;
  int ShopVisibleUntilHqLevel = 0;
  int ShopAvailableFromHqLevel = 0;
  int ShopAvailableUntilHqLevel = 0;
  int ShopVisibleFromPlayerLevel = 0;
  int ShopAvailableFromPlayerLevel = 0;
  FIELDS(CurrencyPackageData, KEY(Identifier, "identifier"), KEY(EMeralds, "em"), KEY(Credits, "cr"), KEY(Specials, "specials"),
         KEY(DiscountStart, "discount_start"), KEY(DiscountStop, "discount_stop"), KEY(ShopPosition, "shop_position"),
         KEY(ShopVisibleFromHqLevel, "shop_visible_from_hq_level"), KEY(ShopVisibleUntilHqLevel, "shop_visible_until_hq_level"),
         KEY(ShopAvailableFromHqLevel, "shop_available_from_hq_level"), KEY(ShopAvailableUntilHqLevel, "shop_available_until_hq_level"),
         KEY(ShopVisibleFromPlayerLevel, "shop_visible_from_pl_level"), KEY(ShopAvailableFromPlayerLevel, "shop_available_from_pl_level"))
};

// Credits or REP for emeralds, in the game registry's "credits".
struct CreditsPackageData : Object {
  int CostEMeralds = 0;
  int Credits = 0;
  int REP = 0;
  int CreditsPercentage = 0;  // as a percentage of the player's capacity
  std::string Identifier;
  int ShopPosition = 0;
  FIELDS(CreditsPackageData, KEY(CostEMeralds, "cost_em"), KEY(Credits, "cr"), KEY(REP, "rep"), KEY(CreditsPercentage, "cr_p"),
         KEY(Identifier, "identifier"), KEY(ShopPosition, "shop_position"))
};

// A booster or charge for emeralds, in the game registry's "boosters".
struct BoosterPackageData : Object {
  int CostEMeralds = 0;
  int Duration = 0;
  std::string Identifier;
  int NumberOfEvents = 0;  // if below 1, the booster is timed
  int ShopPosition = 0;
  std::string Target;  // "charge" marks a charge
  float BoostFactor = 0;
  FIELDS(BoosterPackageData, KEY(CostEMeralds, "cost_em"), KEY(Duration, "duration"), KEY(Identifier, "identifier"),
         KEY(NumberOfEvents, "number_of_events"), KEY(ShopPosition, "shop_position"), KEY(Target, "booster_target"),
         KEY(BoostFactor, "booster_factor"))
};

}  // namespace vantor::backend::shop
