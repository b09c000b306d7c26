/*
 * Builds the shop's list from three sections of the game registry and sends purchases to the
 * server. FindAll loads the sections one after another into a shared response, and a CreateItem
 * overload for each package type turns its entries into the common ServerShopItem. Buying goes to
 * "shop/buy" with a category that tells the kinds apart, and spending goes through Spend to
 * "shop/spend". The methods keep no state between calls.
 */
#include "game/Backend/Shop/ServerShop.h"

#include "game/Backend/ServerTimeSystem.h"
#include "game/Backend/Shop/ShopPackages.h"
#include "game/Core/ServerTime.h"

namespace vantor::backend::shop {

using vantor::shop::ShopItemCategory;

// The package data carries no price in emeralds, so EMeraldsPrice stays 0 here. Emeralds is what
// the package contains.
static Ptr<ServerShopItem> CreateItem(const CurrencyPackageData& package) {
  auto item = New<ServerShopItem>();
  item->Category = ShopItemCategory::Currency;
  item->Id = package.Identifier;
  // The amount followed by a text key: 500 emeralds give "500 Currency.EMeralds".
  item->Name = std::to_string(package.EMeralds) + " Currency.EMeralds";
  item->SortIndex = package.ShopPosition;
  item->Emeralds = package.EMeralds;
  item->Credits = package.Credits;
  item->ShopAvailableFromHqLevel = package.ShopAvailableFromHqLevel;
  item->ShopAvailableUntilHqLevel = package.ShopAvailableUntilHqLevel;
  for (const auto& special : package.Specials) item->SpecialContents.emplace_back(special.Identifier, special.Type);
  // An empty start date means no discount, whatever the stop date says. In that case stop is 0 and
  // both discount fields keep their 0.
  if (const auto stop = package.DiscountStart.empty() ? 0 : ServerTimeSystem::UnixTimestampFromServerShopString(package.DiscountStop)) {
    // Counted from the moment the list is built, so it ages with the item, while the timestamp
    // below stays valid. A stop date in the past gives a negative number.
    item->DiscountTimeRemaining = static_cast<float>(stop - ServerTime::UnixTimestamp());
    // The stop time is in seconds and the field in milliseconds.
    item->DiscountStopServerTimestamp = stop * 1000;
  }
  return item;
}

// Here emeralds are the price, not the content. The credits appear in the name, while
// PercentageCredits carries the share of the player's capacity.
static Ptr<ServerShopItem> CreateItem(const CreditsPackageData& package) {
  auto item = New<ServerShopItem>();
  item->Category = ShopItemCategory::Currency;
  item->Id = package.Identifier;
  item->Name = std::to_string(package.Credits) + " Currency.Credits";
  item->EMeraldsPrice = package.CostEMeralds;
  item->SortIndex = package.ShopPosition;
  item->PercentageCredits = package.CreditsPercentage;
  item->REP = package.REP;
  return item;
}

static Ptr<ServerShopItem> CreateItem(const BoosterPackageData& booster) {
  auto item = New<ServerShopItem>();
  item->Category = ShopItemCategory::Consumable;
  item->Id = booster.Identifier;
  // The same rule as in the package data: without at least one event the booster runs for its
  // Duration, otherwise for a number of events.
  item->Name = booster.NumberOfEvents < 1 ? "Booster.LimitedTime" : "Booster.LimitedEvents";
  item->EMeraldsPrice = booster.CostEMeralds;
  item->SortIndex = booster.ShopPosition;
  item->Target = booster.Target;
  item->IsBooster = true;
  item->NumberOfEvents = booster.NumberOfEvents;
  item->Duration = booster.Duration;
  item->BoostFactor = booster.BoostFactor;
  return item;
}

// Adds what the game registry holds under the key, then goes on.
template <class Package>
static void AddItems(const Ptr<IBackendRegistry>& registry, const std::string& key, const Ptr<FindAllShopItemsResponseData>& response,
                     std::function<void()> onAdded, OnError onError) {
  // The package type picks both how the registry entry is read and which CreateItem overload is
  // called. The lambda holds its own copies of response and onAdded, so they last until the answer
  // arrives.
  registry->GetOrDefault<std::vector<Package>>(
      key,
      [=](const std::vector<Package>& packages) {
        for (const auto& package : packages) response->Items.push_back(CreateItem(package));
        onAdded();
      },
      onError);
}

// The sections load in the order currency, credits, boosters, and the items are appended in that
// order; SortIndex is left to the caller to apply. If one section fails, onError is called and the
// later ones are not requested, so a partial list never reaches onSuccess.
void ServerShop::FindAll(OnSuccess<Ptr<FindAllShopItemsResponseData>> onSuccess, OnError onError) {
  const auto registry = backend->GameRegistry;
  const auto response = New<FindAllShopItemsResponseData>();
  // The steps are defined last to first, because each one captures the step that follows it.
  const auto addBoosters = [=] { AddItems<BoosterPackageData>(registry, "boosters", response, [=] { onSuccess(response); }, onError); };
  const auto addCredits = [=] { AddItems<CreditsPackageData>(registry, "credits", response, addBoosters, onError); };
  AddItems<CurrencyPackageData>(registry, "currency", response, addCredits, onError);
}

// Charges and boosters share one request and differ only in the category. The caller must pass
// isCharge, as the identifier is not examined here.
void ServerShop::BuyBooster(const std::string& identifier, OnSuccess<Ptr<ShopBuyBoosterResponseData>> onSuccess, OnError onError,
                            bool isCharge) {
  backend->Change("shop/buy", {{"identifier", identifier}, {"category", isCharge ? "charges" : "boosters"}}, onSuccess, onError);
}

void ServerShop::BuyCurrency(const std::string& identifier, int shownPrice, OnSuccess<Ptr<ShopBuyCurrencyReponseData>> onSuccess,
                             OnError onError) {
  // The shown price goes along so that the server can compare it with the current one and answer
  // PRICE_IS_HIGHER.
  backend->Change("shop/buy", {{"identifier", identifier}, {"category", "currency"}, {"price", shownPrice}}, onSuccess, onError);
}

void ServerShop::SpendEmeralds(const std::string& description, const std::string& identifer, int emeralds, OnSuccess<bool> onSuccess,
                               OnError onError) {
  Spend(description, identifer, "em", emeralds, onSuccess, onError);
}

void ServerShop::SpendREP(const std::string& description, const std::string& identifer, int rep, OnSuccess<bool> onSuccess,
                          OnError onError) {
  Spend(description, identifer, "rep", rep, onSuccess, onError);
}

// The currency is itself the name of the form field: 50 emeralds are sent as em=50, 50 REP as
// rep=50.
void ServerShop::Spend(const std::string& description, const std::string& identifer, const char* currency, int amount,
                       OnSuccess<bool> onSuccess, OnError onError) {
  FormFields fields{{"desc", description}};
  // An empty identifier is left out rather than sent as an empty field.
  if (!identifer.empty()) fields.Add("identifier", identifer);
  // With an amount of 0 or less the request still goes out, but names no currency.
  if (amount > 0) fields.Add(currency, amount);
  backend->Change("shop/spend", fields, onSuccess, onError);
}

}  // namespace vantor::backend::shop
