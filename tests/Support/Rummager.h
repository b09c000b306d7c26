#pragma once
#include <random>

#include "tests/Support/GameDriver.h"

namespace vantor::test {

// A player who presses random buttons, and so eventually gets everywhere.
class Rummager {
 public:
  explicit Rummager(std::minstd_rand& chance) : chance(chance) {}

  void Rummage(int moves);
  unsigned FurtherTaps = 0;  // at most, in haste after each tap; they must not reach what that has brought to the screen
  void ReturnToHq();         // plays a running operation to its end first; fails at a dead end
  static bool IsInHq();      // in the player's own HQ, with nothing open

 private:
  void Move();
  Ptr<Widget> ChooseControl();

  std::minstd_rand& chance;
  std::map<std::string, int> uses;  // by the control's path; the least used ones are the most tempting
};

}  // namespace vantor::test
