#include "game/Features/Hourglass/Data/WaitingReason.h"

#include "engine/Scene/Time.h"

namespace vantor::hourglass {

const char* ExplainWaiting(double since, bool isLineAway) {
  constexpr double secondsWithoutReason = 5;
  if (engine::Time::RealNow() - since < secondsWithoutReason) return "";
  return isLineAway ? "Hourglass.NoConnection" : "Hourglass.SlowServer";
}

}  // namespace vantor::hourglass
