#pragma once
#include <array>
#include <functional>

#include "engine/Core/Value.h"

namespace vantor::backend::shop {

// The price of credits in emeralds: a piecewise linear curve through six points set by the server.
class ExchangeRates {
 public:
  using Settings = std::function<Value(const std::string& key)>;

  explicit ExchangeRates(const Settings& settings);

  float GetEmeraldCosts(float credits) const;
  // Uses the rate for a tenth of the HQ's capacity. As prices fall with the amount, that is the shop's worst rate.
  float GetEmeraldCostsByWorstExchangeRate(float credits, int totalMaxCredits) const;

  std::array<int, 6> Credits{};
  std::array<int, 6> Emeralds{};
};

}  // namespace vantor::backend::shop
