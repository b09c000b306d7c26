#pragma once
#include "game/Core/PerGame.h"
#include "game/Features/Scalings/Data/ScalingFactors.h"

namespace vantor::scalings {

// The game's balancing factors, by difficulty or by level, counted from 1. A missing factor is 1. Usage:
// ScalingFactorDatas::Get(&ScalingFactors::PoliceScalingFactor).
class ScalingFactorDatas {
 public:
  using List = std::vector<float> ScalingFactors::*;

  static inline PerGame<Ptr<ScalingFactors>> Lists;  // from the server; null until loaded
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
