#pragma once
#include <cstdint>
#include <vector>

#include "engine/Audio/SoundRecipe.h"

namespace vantor::engine {

constexpr int SampleRate = 44100;

struct Samples {
  int Channels = 1;
  std::vector<int16_t> Values;  // interleaved
};

// Turns a recipe into sound. The same recipe always gives the same samples; safe on any thread.
Samples RenderSound(const SoundRecipe& recipe);

}  // namespace vantor::engine
