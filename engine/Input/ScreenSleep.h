#pragma once
#include <limits>

namespace vantor::engine {

struct ScreenSleep {
  static constexpr double Forever = std::numeric_limits<double>::infinity();
  // Seconds after the last input during which the window keeps the screen awake; after that the system decides.
  static inline double KeepAwakeFor = Forever;
};

}  // namespace vantor::engine
