#pragma once
#include <array>
#include <functional>

#include "engine/Core/Value.h"

namespace vantor::currency {

// What credits cost in emeralds: a line through six points that the server sets.
class ExchangeRates {
 public:
  using Settings = std::function<Value(const std::string& key)>;

  explicit ExchangeRates(const Settings& settings);

  float GetEmeraldCosts(float credits) const;
  // At the rate of a tenth of all that the HQ can hold: on a line that falls with the amount, the worst that the shop asks for.
  float GetEmeraldCostsByWorstExchangeRate(float credits, int totalMaxCredits) const;

  std::array<int, 6> Credits{};
  std::array<int, 6> Emeralds{};
};

}  // namespace vantor::currency
