/*
 * Answers purchases by changing the saved player directly and reporting the new totals. Buy looks
 * the identifier up among the credits packages first and the boosters second, and hands over to
 * the matching method. Each path ends its own checks before it calls Pay and adds what was bought
 * only afterwards, so a payment that throws gives nothing away.
 */
#include "game/Backend/Mock/MockShop.h"

#include <cmath>

#include "game/Backend/Mock/MockInventory.h"
#include "game/Backend/Mock/MockPlayerStatus.h"

namespace vantor::backend::mock {

void MockShop::AddEndpoints() {
  server->Serve("shop/buy", this, &MockShop::Buy);
  server->Serve("shop/spend", this, &MockShop::Spend);
}

Ptr<Object> MockShop::Buy(const MockRequest& request) {
  const auto id = request.GetText("identifier");
  if (const auto* package = server->GameData.FindCreditsPackage(id)) return BuyCredits(*package, request.GetInt("price"));
  if (const auto* booster = server->GameData.FindBooster(id)) return BuyBooster(*booster);
  throw MockRefusal("2", "Unknown item: ", id);
}

// A package defined as a share of the HQ's capacity never overfills it, and is priced by what it actually adds.
Ptr<Object> MockShop::BuyCredits(const shop::CreditsPackageData& package, int shownPrice) {
  auto& player = server->State.PlayerStatus;
  int credits = package.Credits, price = package.CostEMeralds;
  if (package.CreditsPercentage > 0) {
    const int most = server->PlayerStatus->GetMaxCredits();
    // With a capacity of 1000, a 25 percent package is worth 250 credits, but a player who holds
    // 900 gets and pays for only 100. At or above capacity the share is zero or negative, which is
    // refused.
    const float share = std::min(static_cast<float>(most) * (static_cast<float>(package.CreditsPercentage) / 100),
                                 static_cast<float>(most - player.Credits));
    if (share <= 0) throw MockRefusal("4", "The headquarters can't hold more credits.");
    credits = static_cast<int>(std::ceil(share));
    price = static_cast<int>(std::ceil(server->PlayerStatus->GetExchangeRates().GetEmeraldCosts(share)));
  }
  // A price that has fallen since it was shown is accepted, and the lower one is paid.
  if (price > shownPrice) throw MockRefusal(shop::IBackendShop::PriceIsHigher, "The price is ", price, " by now.");
  server->PlayerStatus->Pay({.EMeralds = price});
  player.Credits += credits;
  player.REP += package.REP;

  auto answer = New<shop::ShopBuyCurrencyReponseData>();
  answer->NewCredits = static_cast<float>(player.Credits);
  answer->NewEMeralds = static_cast<float>(player.EMeralds);
  answer->NewTYP = static_cast<float>(player.TYP);
  answer->NewREP = static_cast<float>(player.REP);
  return answer;
}

Ptr<Object> MockShop::BuyBooster(const shop::BoosterPackageData& booster) {
  server->PlayerStatus->Pay({.EMeralds = booster.CostEMeralds});
  auto answer = New<shop::ShopBuyBoosterResponseData>();
  answer->TypeId = booster.Identifier;
  // A charge with 5 events is stored as 5 uses; a charge with 0 events, or a booster that is no
  // charge, counts as 1.
  answer->Available = std::max(booster.Target == "charge" ? booster.NumberOfEvents : 1, 1);
  answer->ItemId = server->Inventory->AddItem(booster.Identifier, answer->Available);
  return answer;
}

bool MockShop::Spend(const MockRequest& request) {
  const MockAmounts price{.EMeralds = request.GetInt("em"), .REP = request.GetInt("rep")};
  if (price.EMeralds < 0 || price.REP < 0) throw MockRefusal("INVALID_REQUEST", "Nobody can spend less than nothing.");
  server->PlayerStatus->Pay(price);
  return true;
}

}  // namespace vantor::backend::mock
