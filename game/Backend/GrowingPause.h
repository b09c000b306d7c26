#pragma once
#include <algorithm>

#include "game/Core/Random.h"

namespace vantor::backend {

// How many seconds to wait before a server is asked again: longer each time, up to five minutes, and with a random part, so that not all
// games ask at the same moment.
inline float GetGrowingPause(int timesAsked) {
  const float longest = std::min(10.f * static_cast<float>(1 << std::clamp(timesAsked, 0, 8)), 300.f);
  return core::Random::Between(longest / 2, longest);
}

}  // namespace vantor::backend
