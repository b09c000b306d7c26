#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Features/Shop/Data/ShopItemCategory.h"

namespace vantor::backend::shop {

struct ServerShopItem : Object {
  std::string Id;
  std::string Name;  // may hold a text key
  vantor::shop::ShopItemCategory Category = vantor::shop::ShopItemCategory::None;
  int EMeraldsPrice = 0;
  float DiscountTimeRemaining = 0;          // seconds
  int64_t DiscountStopServerTimestamp = 0;  // Unix milliseconds; 0 without a discount
  int SortIndex = 0;
  std::string Target;  // a booster's target, or "charge" for a charge
  bool IsBooster = false;
  float BoostFactor = 0;
  int NumberOfEvents = 0;
  int Duration = 0;
  int FixedCredits = 0;
  int PercentageCredits = 0;  // as a percentage of the player's capacity
  int REP = 0;
  int Emeralds = 0;
  int Credits = 0;
  int ShopAvailableFromHqLevel = 0;
  int ShopAvailableUntilHqLevel = 0;
  std::vector<std::pair<std::string, std::string>> SpecialContents;  // type id and kind
};

struct FindAllShopItemsResponseData : Object {
  std::vector<Ptr<ServerShopItem>> Items;
};

// The player's balances after the purchase.
struct ShopBuyCurrencyReponseData : Object {
  float NewCredits = 0;
  float NewEMeralds = 0;
  float NewTYP = 0;
  float NewREP = 0;
  FIELDS(ShopBuyCurrencyReponseData, KEY(NewCredits, "cr"), KEY(NewEMeralds, "em"), KEY(NewTYP, "typ"), KEY(NewREP, "rep"))
};

struct ShopBuyBoosterResponseData : Object {
  int ItemId = 0;  // in the inventory
  std::string TypeId;
  int Available = 0;
  FIELDS(ShopBuyBoosterResponseData, KEY(ItemId, "id"), KEY(TypeId, "source_identifier"), KEY(Available, "available"))
};

class IBackendShop : public Object {
 public:
  virtual void BuyBooster(const std::string& identifier, OnSuccess<Ptr<ShopBuyBoosterResponseData>> onSuccess, OnError onError,
                          bool isCharge) = 0;
  // The price of a package can change. The server refuses to take more emeralds than the player has been shown, unless it does not know the
  // field "price", and passes over it.
  static constexpr const char* PriceIsHigher = "PRICE_IS_HIGHER";
  virtual void BuyCurrency(const std::string& identifier, int shownPrice, OnSuccess<Ptr<ShopBuyCurrencyReponseData>> onSuccess,
                           OnError onError) = 0;
  virtual void FindAll(OnSuccess<Ptr<FindAllShopItemsResponseData>> onSuccess, OnError onError) = 0;
  virtual void SpendEmeralds(const std::string& description, const std::string& identifer, int emeralds, OnSuccess<bool> onSuccess,
                             OnError onError) = 0;
  virtual void SpendREP(const std::string& description, const std::string& identifer, int rep, OnSuccess<bool> onSuccess,
                        OnError onError) = 0;
};

}  // namespace vantor::backend::shop
