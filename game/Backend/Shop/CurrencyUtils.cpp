/*
 * Prices waiting time, errands and credits in emeralds. Timers follow a fixed curve, while errands
 * scale with time, experience and a factor given as text. Credit prices go through an
 * ExchangeRates object that is built anew from the backend settings on each call, so reloaded
 * settings count from the next price on.
 */
#include "game/Backend/Shop/CurrencyUtils.h"

#include <cmath>

#include "engine/Core/TextValue.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/Settings/IBackendSettings.h"

namespace vantor::backend::shop {

static int RoundUp(float emeralds) { return static_cast<int>(std::ceil(emeralds)); }

// Joins straight lines through 1 emerald at a minute, 20 at an hour, 260 at a day and 1000 at a
// week, then goes on at the last slope. Half an hour gives 1740 * 19 / 3540 + 1 = 10.34, so 11.
int CurrencyUtils::GetEmeraldCosts(float duration) {
  constexpr float minute = 60, hour = 3600, day = 86400;
  if (duration <= 0) return 0;
  if (duration <= minute) return 1;
  if (duration <= hour) return RoundUp((duration - minute) * 19 / 3540 + 1);
  if (duration <= day) return RoundUp((duration - hour) * 240 / 82800 + 20);
  return RoundUp((duration - day) * 740 / 518400 + 260);
}

int CurrencyUtils::GetEmeraldCosts(float duration, int xp, const std::string& factor) {
  const auto number = ParseNumber<float>(factor);
  if (!number)
    Console::Warn("[CurrencyUtils.GetEmeraldsCosts] unable to parse backend EM to XP factor to float (duration = " +
                  Value(duration).ToText() + " / xp = " + std::to_string(xp) + " / factor = " + factor + ")");
  // An unreadable factor counts as 1. With 1800 seconds, 100 xp and "0.5" the price is 100 * 0.5 *
  // 0.5 = 25. The minimum is 1, even with no time left.
  return std::max(1, RoundUp(static_cast<float>(xp) * (duration / 3600) * number.value_or(1)));
}

ExchangeRates CurrencyUtils::GetExchangeRates(const IBackend& backend) {
  return ExchangeRates([&](const std::string& key) { return backend.BackendSettings->GetKeyValue(key); });
}

float CurrencyUtils::GetEmeraldCosts(const IBackend& backend, float realCreditsAmountToBeBought) {
  return GetExchangeRates(backend).GetEmeraldCosts(realCreditsAmountToBeBought);
}

float CurrencyUtils::GetEmeraldCostsByWorstExchangeRate(const IBackend& backend, float realCreditsAmountToBeBought) {
  return GetExchangeRates(backend).GetEmeraldCostsByWorstExchangeRate(realCreditsAmountToBeBought, backend.HqLevel->GetTotalMaxCredits());
}

int CurrencyUtils::GetEmeraldsForMissing(const IBackend& backend, int credits) {
  constexpr float most = 1e9f;  // a server may set any rate
  // The cap comes before the rounding because converting a float beyond the range of int is
  // undefined.
  return credits > 0 ? RoundUp(std::min(most, GetEmeraldCostsByWorstExchangeRate(backend, static_cast<float>(credits)))) : 0;
}

}  // namespace vantor::backend::shop
