#pragma once

namespace vantor::test {

// Takes what the game gives away. Each function returns false if there is nothing to take.
struct RewardCollector {
  static bool ClaimAchievement();
  static bool OpenCrate();  // unless it is locked
};

}  // namespace vantor::test
