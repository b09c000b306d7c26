#pragma once
#include <random>

#include "tests/Support/GameDriver.h"

namespace vantor::test {

// A player who presses whatever buttons he finds, and so gets everywhere in the end.
class Rummager {
 public:
  explicit Rummager(std::minstd_rand& chance) : chance(chance) {}

  void Rummage(int moves);
  void ReturnToHq();     // from wherever he is; an operation is played to its end. Fails at a dead end.
  static bool IsInHq();  // his own, with nothing open

 private:
  void Move();
  Ptr<Widget> ChooseControl();

  std::minstd_rand& chance;
  std::map<std::string, int> uses;  // by the control's path; the least used ones are the most tempting
};

}  // namespace vantor::test
