#pragma once
#include <random>
#include <vector>

#include "engine/Core/Errors.h"

namespace vantor::core {

// The game's random numbers. The same seed gives the same sequence.
class Random {
 public:
  static void Seed(unsigned seed) { Source.seed(seed); }

  static int Between(int first, int end) { return std::uniform_int_distribution(first, end - 1)(Source); }  // end is exclusive
  static float Between(float lowest, float highest) { return std::uniform_real_distribution(lowest, highest)(Source); }
  static bool Chance(float probability) { return Between(0.f, 1.f) < probability; }
  template <class T>
  static const T& Item(const std::vector<T>& items) {
    if (items.empty()) throw engine::InvalidOperationError("Sequence was empty");
    return items[Between(0, static_cast<int>(items.size()))];
  }

  static inline std::minstd_rand Source{std::random_device{}()};  // for standard distributions and std::shuffle
};

}  // namespace vantor::core
