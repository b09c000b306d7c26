#pragma once
#include "game/Core/PerGame.h"

namespace vantor::syndicate {

// The requirements for founding a syndicate.
struct SyndicateClientConfig {
  static constexpr int CreditsCost = 50000;                     // until the HQ's level is known
  static inline PerGame<int> MinCreditsForCreate{CreditsCost};  // at the current HQ level
};

}  // namespace vantor::syndicate
