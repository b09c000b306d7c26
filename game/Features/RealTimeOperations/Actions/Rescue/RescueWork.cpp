/*
 * Turns rescue work into seconds and elapsed seconds into a bar value.
 */
#include "game/Features/RealTimeOperations/Actions/Rescue/RescueWork.h"

#include "game/Features/Options/Storage/OptionsStorage.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

float GetRescueDuration(float work, float strength) {
  return work * scalings::ScalingFactorDatas::GetMain() / (strength > 0 ? strength : 1);
}

// No value means no bar. 3 of 12 seconds give 0.25, and a duration of 0 gives 1 without a
// division.
std::optional<float> GetRescueProgress(float secondsDone, float duration) {
  if (secondsDone <= 0 || options::OptionsStorage::IsStatusBarStyleNone()) return std::nullopt;
  return secondsDone < duration ? secondsDone / duration : 1;
}

}  // namespace vantor::realtimeoperations
