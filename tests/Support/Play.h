#pragma once
#include <functional>

#include "tests/Support/Ui.h"

namespace vantor::test {

// Plays the whole game without a window, as fast as the machine can.
struct Play {
  static void Start();  // the program, up to its first frame
  static void ReachHq();

  static void Step(int frames = 1);
  // Steps until it holds; fails the test when it takes too long.
  static void Until(const std::function<bool()>& condition, int mostFrames = 3000);
};

}  // namespace vantor::test
