#pragma once
#include "engine/Scene/World.h"

namespace vantor::test {

// Runs the world at 30 frames per second, for tests without a game.
inline void Simulate(float seconds) {
  constexpr float frame = 1 / 30.f;
  for (; seconds > 0; seconds -= frame) World::Step(frame);
}

}  // namespace vantor::test
