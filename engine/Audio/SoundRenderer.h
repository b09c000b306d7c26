#pragma once
#include <cstdint>
#include <vector>

#include "engine/Audio/SoundLayerRenderer.h"

namespace vantor::engine {

struct Samples {
  int Channels = 1;
  std::vector<int16_t> Values;  // interleaved
};

// Turns a recipe into sound. The same recipe always gives the same samples; safe on any thread.
Samples RenderSound(const SoundRecipe& recipe);

}  // namespace vantor::engine
