#pragma once
#include <random>

namespace vantor::audio {

inline std::minstd_rand& GetRandom() {
  static std::minstd_rand random(std::random_device{}());
  return random;
}

inline float DrawBetween(float lowest, float highest) { return std::uniform_real_distribution(lowest, highest)(GetRandom()); }
inline int DrawIndex(size_t count) { return count < 2 ? 0 : std::uniform_int_distribution(0, int(count) - 1)(GetRandom()); }

}  // namespace vantor::audio
