#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::scalings {

constexpr int levelsPerEntry = 5;

float ScalingFactorDatas::Get(List list, int level) {
  const auto index = static_cast<size_t>(std::max(0, level - 1));
  return Lists && index < ((*Lists).*list).size() ? ((*Lists).*list)[index] : 1;
}

float ScalingFactorDatas::GetMainForUnitLevel(int unitLevel) {
  const int steps = std::max(0, unitLevel - 1);
  const int entry = 1 + steps / levelsPerEntry, rest = steps % levelsPerEntry;
  const auto main = &ScalingFactors::MainScalingFactor;
  if (rest == 0) return Get(main, entry);
  if (!Lists || entry >= static_cast<int>(Lists->MainScalingFactor.size())) return 1;
  return std::lerp(Get(main, entry), Get(main, entry + 1), static_cast<float>(rest) / levelsPerEntry);
}

}  // namespace vantor::scalings
