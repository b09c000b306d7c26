/*
 * Reads six pairs of credits and emeralds from the settings and prices an amount of credits along
 * the line through them. The constructor fills both arrays, and GetEmeraldCosts finds the segment
 * and interpolates. The worst-rate variant prices a tenth of the capacity that way and applies the
 * resulting rate to the whole amount.
 */
#include "game/Backend/Shop/ExchangeRates.h"

#include <cmath>

#include "engine/Core/TextValue.h"

namespace vantor::backend::shop {

ExchangeRates::ExchangeRates(const Settings& settings) {
  const auto read = [&](const char* key, int index) {
    // Index 0 reads the setting that ends in "01". A value that is no number becomes 0.
    return static_cast<int>(ParseNumber<double>(settings(key + std::to_string(index + 1)).ToText()).value_or(0));
  };
  for (int i = 0; i < 6; ++i) {
    Credits[i] = read("creditsToEmeraldsCreditsPlateau0", i);
    Emeralds[i] = read("creditsToEmeraldsEmeraldsPlateau0", i);
  }
}

// Credits per emerald for small amounts. Also the fallback for invalid settings.
static int GetFirstRate(const ExchangeRates& rates) { return std::max(1, rates.Credits[0] / std::max(1, rates.Emeralds[0])); }

float ExchangeRates::GetEmeraldCosts(float credits) const {
  // Amounts below the first point cost as much as the first point itself.
  if (credits < static_cast<float>(Credits[0])) return static_cast<float>(Emeralds[0]);
  // Beyond the last point the average of the whole line counts.
  int low = 5, high = 0;
  for (int i = 0; i < 5 && high == 0; ++i)
    if (credits < static_cast<float>(Credits[i + 1])) low = i, high = i + 1;
  // Past the last point low is 5 and high is 0, so both differences turn negative and their
  // quotient stays positive. From (1000, 10) to (101000, 510) the rate is 100000 / 500 = 200, and
  // 121000 credits cost 510 + 20000 / 200 = 610.
  const int emeralds = Emeralds[high] - Emeralds[low];
  int rate = emeralds == 0 ? 0 : (Credits[high] - Credits[low]) / emeralds;  // whole credits per emerald
  // Covers points with equal emeralds, falling points, and a quotient below 1 that the whole
  // division cuts to 0. The fallback is at least 1, so the division below never meets a zero.
  if (rate <= 0) rate = GetFirstRate(*this);
  return static_cast<float>(Emeralds[low]) + (credits - static_cast<float>(Credits[low])) / static_cast<float>(rate);
}

float ExchangeRates::GetEmeraldCostsByWorstExchangeRate(float credits, int totalMaxCredits) const {
  // Without a capacity the tenth would be 0 and the division below would fail.
  if (totalMaxCredits <= 0) return credits / static_cast<float>(GetFirstRate(*this));
  const float tenth = static_cast<float>(totalMaxCredits) / 10;
  // The tenth's price is rounded up before it becomes a rate. With a capacity of 100000 and a
  // price of 49.2 for the tenth, 2000 credits cost 50 / 10000 * 2000 = 10.
  return std::ceil(GetEmeraldCosts(tenth)) / tenth * credits;
}

}  // namespace vantor::backend::shop
