#pragma once
#include <optional>

#include "engine/Core/Object.h"
#include "engine/Scene/Time.h"

namespace vantor::backend {

// When a request may leave this device, and how often it has failed.
class Attempts {
 public:
  static constexpr int MostRepeats = 4;
  static constexpr float SecondsBetween = 5;

  bool IsHeldBack = false;  // until others have come that can leave with it

  bool MayLeave() const { return !IsHeldBack && Time::RealNow() >= next; }
  void Begin() { first = first.value_or(Time::RealNow()); }
  double GetAge() const { return first ? Time::RealNow() - *first : 0; }  // in seconds, since it first left, or couldn't without a line

  void Wait(float seconds) { next = Time::RealNow() + seconds; }
  void Hurry() { next = 0; }
  bool MayRepeat() const { return repeats < MostRepeats; }
  void Postpone() {  // until the next one
    Wait(SecondsBetween);
    ++repeats;
  }
  void Excuse() { repeats = 0; }  // what has failed so far was not its fault
  void StartAnew() {
    Hurry();
    Excuse();
    first.reset();
  }

 private:
  std::optional<double> first;  // in real time, as all that follow
  double next = 0;
  int repeats = 0;
};

}  // namespace vantor::backend
