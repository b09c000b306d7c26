/*
 * Checks what waiting time and missing credits cost in emeralds, at the borders of the price steps
 * and between them.
 */
#include "game/Backend/Shop/CurrencyUtils.h"

namespace vantor::backend::shop {

TEST(CurrencyUtilsTest, TimeHasItsPrice) {
  // Prices rise evenly between the steps and are rounded up. For 1800 seconds, between 1 at 60 and
  // 20 at 3600, that is 1 + 19 * 1740 / 3540 = 10.3, so 11.
  const std::pair<float, int> cases[] = {{0, 0},     {0.5f, 1},  {60, 1},      {61, 2},      {600, 4},     {1800, 11},
                                         {3600, 20}, {3601, 21}, {43200, 135}, {86400, 260}, {86401, 261}, {604800, 1000}};
  for (const auto& [seconds, emeralds] : cases) EXPECT_EQ(CurrencyUtils::GetEmeraldCosts(seconds), emeralds) << seconds;
  EXPECT_EQ(CurrencyUtils::GetEmeraldCosts(1800, 100, "0.05"), 3);
  EXPECT_EQ(CurrencyUtils::GetEmeraldCosts(10, 5, "0.01"), 1);
  // A factor that cannot be read counts as 1.
  EXPECT_EQ(CurrencyUtils::GetEmeraldCosts(3600, 5, "many"), 5);
}

TEST(CurrencyUtilsTest, CreditsHaveTheirPrice) {
  // Every setting comes back empty here, so the rates start without any steps.
  ExchangeRates rates([](const std::string&) { return Value(); });
  EXPECT_EQ(rates.GetEmeraldCostsByWorstExchangeRate(50, 0), 50) << "without settings nothing is given away";
  rates.Credits = {1000, 5000, 10000, 50000, 100000, 500000};
  rates.Emeralds = {10, 40, 70, 250, 450, 1500};
  const std::pair<float, float> cases[] = {{500, 10}, {3000, 25.04f}, {5000, 40}, {600000, 1799.4f}};
  for (const auto& [credits, emeralds] : cases) EXPECT_NEAR(rates.GetEmeraldCosts(credits), emeralds, 0.01f) << credits;
  EXPECT_FLOAT_EQ(rates.GetEmeraldCostsByWorstExchangeRate(500, 20000), 4.5f);
}

}  // namespace vantor::backend::shop
