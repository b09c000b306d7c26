#pragma once
#include "tests/Support/Career/Purchase.h"

namespace vantor::test {

// Improves the player's vehicles in the research building, one at a time.
struct Researcher {
  static void ListPurchases(Purchases& purchases);
  static bool IsBusy();
};

}  // namespace vantor::test
