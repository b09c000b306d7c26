#pragma once
#include <cmath>

#include "engine/Audio/SoundRecipe.h"

namespace vantor::engine {

constexpr int SampleRate = 44100;

using Signal = std::vector<float>;

inline size_t ToFrames(float seconds) { return seconds > 0 ? std::lround(seconds * SampleRate) : 0; }
inline float ToGain(float decibels) { return std::pow(10.0f, decibels / 20); }

// What a line is asked to play. An endless note fills a loop and runs on into its own beginning.
struct PlayedNote {
  Glide Pitch;
  float Hold = 1;
  bool IsEndless = false;

  PlayedNote Follow(const SoundNote& note) const;  // what the note leaves open stays as it is here
};

Signal RenderLayer(const SoundLayer& layer, const PlayedNote& note, unsigned seed);

// What lies beyond the end is lost, or comes round to the beginning of a loop.
void Mix(Signal& sum, const Signal& signal, size_t start, float gain, bool isLoop);

// Runs an effect over a signal. A loop is run twice, so that its beginning holds what rings on from its end.
template <class Effect>
void Apply(Signal& signal, bool isLoop, Effect effect) {
  if (isLoop)
    for (float value : signal) effect(value);
  for (float& value : signal) value = effect(value);
}

}  // namespace vantor::engine
