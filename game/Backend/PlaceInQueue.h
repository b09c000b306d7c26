#pragma once
#include <optional>
#include <set>

#include "engine/Core/Object.h"

namespace vantor::backend {

// Requests reach the server in the order of their numbers. Whoever must find out something before he can make his request keeps his place,
// and whatever is asked for later waits behind it.
class PlaceInQueue : public Object {
 public:
  PlaceInQueue() { kept.insert(number); }
  ~PlaceInQueue() override {
    kept.erase(number);
    if (taken == number) taken = std::nullopt;
  }

  void Take() { taken = number; }  // for the next request, which must be made while this exists

  static int GetNumber() { return taken ? *std::exchange(taken, std::nullopt) : next++; }
  static bool IsKeptBefore(int number) { return !kept.empty() && *kept.begin() < number; }

 private:
  const int number = next++;

  static inline int next = 0;  // what is still to be stored goes on after a restart, and comes first
  static inline std::set<int> kept;
  static inline std::optional<int> taken;
};

}  // namespace vantor::backend
