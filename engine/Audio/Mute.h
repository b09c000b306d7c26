#pragma once
#include <array>

#include "engine/Audio/AudioChannelType.h"

namespace vantor::engine {

// A channel is silent while one of these exists for it. Whoever mutes it holds one, and cannot let it be heard for anybody else.
class Mute {
 public:
  explicit Mute(AudioChannelType channel) : count(counts[static_cast<size_t>(channel)]) { ++count; }
  ~Mute() { --count; }
  Mute(const Mute&) = delete;
  Mute& operator=(const Mute&) = delete;

  static bool IsOn(AudioChannelType channel) { return counts[static_cast<size_t>(channel)] > 0; }

 private:
  static inline std::array<int, 2> counts{};  // each holder takes its own back, also at a restart
  int& count;
};

}  // namespace vantor::engine

namespace vantor {
using engine::Mute;
}
