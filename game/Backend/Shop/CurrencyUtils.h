#pragma once
#include "game/Backend/IBackend.h"
#include "game/Backend/Shop/ExchangeRates.h"

namespace vantor::backend::shop {

// Prices in emeralds.
struct CurrencyUtils {
  static int GetEmeraldCosts(float duration);  // for the rest of a timer, in seconds
  // For the rest of an errand that brings this much experience; the factor is the server's setting "AE_EMXP_Factor".
  static int GetEmeraldCosts(float duration, int xp, const std::string& factor);

  static int GetEmeraldsForMissing(const IBackend& backend, int credits);  // at the worst rate, as the server takes them

  // For credits. The caller rounds up.
  static float GetEmeraldCosts(const IBackend& backend, float realCreditsAmountToBeBought);
  static float GetEmeraldCostsByWorstExchangeRate(const IBackend& backend, float realCreditsAmountToBeBought);
  static ExchangeRates GetExchangeRates(const IBackend& backend);
};

}  // namespace vantor::backend::shop
