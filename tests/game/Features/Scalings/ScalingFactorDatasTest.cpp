#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::scalings {

TEST(ScalingFactorDatasTest, FactorsFollowDifficultyAndLevel) {
  EXPECT_EQ(ScalingFactorDatas::GetMain(), 1);

  ScalingFactorDatas::Lists = New<ScalingFactors>();
  ScalingFactorDatas::Lists->MainScalingFactor = {2, 4, 8};
  const auto main = &ScalingFactors::MainScalingFactor;
  const std::map<int, float> byLevel{{-1, 2}, {0, 2}, {1, 2}, {3, 8}, {4, 1}};
  for (const auto& [level, factor] : byLevel) EXPECT_EQ(ScalingFactorDatas::Get(main, level), factor) << level;
  const std::map<int, float> byUnitLevel{{0, 2}, {1, 2}, {3, 2.8f}, {6, 4}, {11, 8}, {12, 1}, {16, 1}};
  for (const auto& [level, factor] : byUnitLevel) EXPECT_FLOAT_EQ(ScalingFactorDatas::GetMainForUnitLevel(level), factor) << level;

  ScalingFactorDatas::DifficultyLevel = 2;
  EXPECT_EQ(ScalingFactorDatas::GetMain(), 4);
  EXPECT_EQ(ScalingFactorDatas::Get(&ScalingFactors::PoliceScalingFactor), 1);
}

}  // namespace vantor::scalings
