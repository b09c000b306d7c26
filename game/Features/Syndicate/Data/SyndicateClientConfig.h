#pragma once
#include "game/Core/PerGame.h"

namespace vantor::syndicate {

// What founding a syndicate takes.
struct SyndicateClientConfig {
  static constexpr int CreditsCost = 50000;                     // until the HQ's level is known
  static inline PerGame<int> MinCreditsForCreate{CreditsCost};  // at the current HQ level
};

}  // namespace vantor::syndicate
