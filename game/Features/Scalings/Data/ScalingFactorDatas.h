#pragma once
#include "game/Backend/Scalings/IBackendScalings.h"
#include "game/Core/PerGame.h"

namespace vantor::scalings {

using ScalingFactors = backend::scalings::AllResponseScalingData;

// The factors that balance the game, by difficulty or by level, from 1. What has no factor counts 1.
//   ScalingFactorDatas::Get(&ScalingFactors::PoliceScalingFactor)
class ScalingFactorDatas {
 public:
  using List = std::vector<float> ScalingFactors::*;

  static inline PerGame<Ptr<ScalingFactors>> Lists;  // the server's; none until they are loaded
  static inline PerGame<int> DifficultyLevel{1};     // of the operation that began last

  static float Get(List list) { return Get(list, DifficultyLevel); }
  static float Get(List list, int level);
  static float GetMain() { return Get(&ScalingFactors::MainScalingFactor); }
  // The main factor for the level of a unit: it has an entry for every fifth level.
  static float GetMainForUnitLevel(int unitLevel);
};

}  // namespace vantor::scalings

namespace vantor {
using scalings::ScalingFactorDatas;
}
