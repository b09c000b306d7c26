#pragma once

namespace vantor::test {

// Takes what the game gives away.
struct RewardCollector {
  static bool ClaimAchievement();  // false if there is none, like the next
  static bool OpenCrate();         // unless it is locked
  static void TakeWhatFits();      // if the HQ has no room for the whole reward
};

}  // namespace vantor::test
