#pragma once
#include "tests/Support/Career/Hq.h"
#include "tests/Support/Career/Purchase.h"
#include "tests/Support/Career/TownPlan.h"

namespace vantor::shop {
class ShopItemContext;
}

namespace vantor::test {

// Buys and places buildings, upgrades them, and clears land.
struct Builder {
  static void ListPurchases(Purchases& purchases);

  // Each returns false if there is nothing to do.
  static bool CollectCredits();
  static bool Celebrate();  // taps a finished building
  static bool ExtendStreet();

 private:
  static void Build(const shop::ShopItemContext& article, const TownPlan::Lot& lot);
  static void DragTo(const Hq::Construction& construction, Vector2I position);
  static void Upgrade(const Hq::Construction& building);
  static void Clear(const Hq::Construction& area);
};

}  // namespace vantor::test
