#include "game/Core/Random.h"

namespace vantor::core {

TEST(RandomTest, HeavierItemsComeMoreOften) {
  Random::Seed(1);
  const std::vector<float> weights{0, 1, 3};
  std::map<float, int> counts;
  for (int i = 0; i < 4000; ++i) ++counts[Random::WeightedItem(weights, [](float weight) { return weight; })];
  EXPECT_EQ(counts[0], 0);
  EXPECT_NEAR(counts[3], 3000, 150);
  EXPECT_THROW(Random::WeightedItem(std::vector<float>(), [](float weight) { return weight; }), engine::InvalidOperationError);
}

}  // namespace vantor::core
