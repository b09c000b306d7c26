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

  // An item whose probability is proportional to its weight, weigh(item).
  template <class T, class Weigh>
  static const T& WeightedItem(const std::vector<T>& items, Weigh weigh) {
    float total = 0;
    for (const auto& item : items) total += weigh(item);
    float place = Between(0.f, total);
    for (const auto& item : items)
      if ((place -= weigh(item)) < 0) return item;
    throw engine::InvalidOperationError("Not supposed to reach this point, random picking went wrong.");
  }
  static int Sign() { return Chance(.5f) ? 1 : -1; }

  static inline std::minstd_rand Source{std::random_device{}()};  // for standard distributions and std::shuffle
};

}  // namespace vantor::core
