#pragma once
#include <cmath>

#include "engine/Audio/SoundRecipe.h"

namespace vantor::engine {

constexpr int SampleRate = 44100;

using Signal = std::vector<float>;

inline size_t ToFrames(float seconds) { return seconds > 0 ? std::lround(seconds * SampleRate) : 0; }
inline float ToGain(float decibels) { return std::pow(10.0f, decibels / 20); }

// The note that a layer is asked to play. An endless note fills a loop seamlessly.
struct PlayedNote {
  Glide Pitch;
  float Hold = 1;
  bool IsEndless = false;

  PlayedNote Follow(const SoundNote& note) const;  // fields that the note leaves unset are inherited from this one
};

Signal RenderLayer(const SoundLayer& layer, const PlayedNote& note, unsigned seed);

// Samples beyond the end are dropped, or wrap around in a loop.
void Mix(Signal& sum, const Signal& signal, size_t start, float gain, bool isLoop);

// Runs an effect over a signal. A loop is processed twice, so that its tail rings on into its beginning.
template <class Effect>
void Apply(Signal& signal, bool isLoop, Effect effect) {
  if (isLoop)
    for (float value : signal) effect(value);
  for (float& value : signal) value = effect(value);
}

}  // namespace vantor::engine
