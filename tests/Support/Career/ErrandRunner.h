#pragma once

namespace vantor::test {

// Sends idle units on errands and collects their pay. Each function returns false if there is nothing to do.
struct ErrandRunner {
  static bool StartWithSpareUnits();  // enough for any emergency stay at home
  static bool Start(int longestSeconds);
  static bool Claim();
  static bool Discard();  // an errand for which the player has too few vehicles
};

}  // namespace vantor::test
