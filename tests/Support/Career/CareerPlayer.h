#pragma once
#include "tests/Support/Career/Chronicle.h"

namespace vantor::test {

// Plays the game after the tutorial as a keen player does: a long first sitting, then three short ones a day. It may read everything,
// but acts only by taps and drags, and never spends an emerald. The clock is moved on while it waits and while the game is closed.
class CareerPlayer {
 public:
  explicit CareerPlayer(Chronicle& chronicle) : chronicle(chronicle) {}

  // Fails when a sitting has no emergency that the player has the units and credits for, or when nothing can be bought for a day.
  void PlayUntil(const std::function<bool()>& done);
  int GetLongestWait() const { return longestWait; }  // seconds in which there was nothing to do but empty the depots

 private:
  // Each returns false if there is nothing to do.
  bool Act();
  bool DoChore();
  bool Buy();
  bool PlayOperation();
  bool StartErrand(int longestSeconds);

  bool IsSittingOver() const { return chronicle.GetSeconds() >= sittingEnd; }
  void Wait();
  void TakeABreak();
  void NoteMilestones();

  static constexpr int FirstSitting = 60 * 60, Sitting = 20 * 60;  // seconds

  Chronicle& chronicle;
  int sittingEnd = chronicle.GetSeconds() + FirstSitting;
  int breaks = 0, operationsOfSitting = 0;
  int lastPurchase = chronicle.GetSeconds();
  int wait = 0, longestWait = 0;
};

}  // namespace vantor::test
