/*
 * Renders a recipe into 16-bit samples. The layers are mixed into one float buffer per channel,
 * then echo and room are applied, the end is faded unless the sound loops, and the result is
 * scaled and rounded. The order matters: the level is measured on the finished signal, so effects
 * and fade count towards its loudness and peak. The channel buffers have the same size, which the
 * later steps rely on.
 */
#include "engine/Audio/SoundRenderer.h"

#include <algorithm>
#include <map>
#include <numbers>

#include "engine/Audio/SoundFilters.h"

namespace vantor::engine {
namespace {

class RecipeRenderer {
 public:
  // At least one frame, so that the later steps never meet an empty buffer.
  explicit RecipeRenderer(const SoundRecipe& recipe)
      : recipe(recipe), channels(recipe.IsStereo ? 2 : 1, Signal(std::max<size_t>(1, ToFrames(recipe.Length)))) {}

  Samples Render() {
    unsigned seed = 1;
    // The seeds are fixed numbers, 101 for the first layer, 201 for the second, so a recipe
    // renders the same way again.
    for (const SoundLayer& layer : recipe.Layers) AddLayer(layer, seed += 100);
    for (size_t i = 0; i < channels.size(); ++i) AddEffects(channels[i], i);
    if (!recipe.IsLooping) FadeEnd();
    return Quantize(GetLevel());
  }

 private:
  void AddLayer(const SoundLayer& layer, unsigned seed) {
    const PlayedNote played{{{std::log2(261.63f)}}, recipe.Length, recipe.IsLooping};  // an instrument by itself plays middle C
    std::map<std::pair<float, float>, Signal> rendered;                                // a melody plays most of its notes more than once
    for (const SoundNote& start : layer.Notes) {
      const PlayedNote note = played.Follow(start);
      // Notes with the same starting pitch and hold share one rendering; an empty entry has not
      // been rendered yet.
      Signal& signal = rendered[{note.Pitch.At(0), note.Hold}];
      if (signal.empty()) signal = RenderLayer(layer, note, seed);
      // Pan -1 gives side 0 and gains of 1.41 left and 0 right; pan 0 gives side 0.25 and a gain
      // of 1 on both. The squares add up to 2 at either setting. Mono ignores the pan.
      const float side = layer.Pan.At(0) * 0.25f + 0.25f;  // constant-power panning
      for (size_t i = 0; i < channels.size(); ++i) {
        const float gain = recipe.IsStereo ? std::numbers::sqrt2_v<float> * std::cos(std::numbers::pi_v<float> * (side - 0.5f * i)) : 1;
        Mix(channels[i], signal, ToFrames(start.At), gain, recipe.IsLooping);
      }
    }
  }

  void AddEffects(Signal& signal, int channel) {
    // The echo comes first, so the room also answers the repetitions.
    if (recipe.Echo.Time > 0)
      Apply(signal, recipe.IsLooping,
            [line = Delay(ToFrames(recipe.Echo.Time)), feedback = ToGain(recipe.Echo.Level)](float value) mutable {
              // The sum is written back, so each repetition is itself repeated: at a feedback of
              // 0.5 a click returns as 0.5, 0.25, 0.125.
              value += feedback * line.Read();
              line.Write(value);
              return value;
            });
    if (recipe.Room.Time > 0)
      Apply(signal, recipe.IsLooping,
            [room = RoomEffect(recipe.Room.Time, SampleRate, 23 * channel), level = ToGain(recipe.Room.Level)](float value) mutable {
              return value + level * room.Step(value);
            });
  }

  void FadeEnd() {
    // The last sample becomes exactly 0. A sound shorter than the fade is faded over its whole
    // length.
    const size_t fade = std::min<size_t>(ToFrames(0.01f), channels[0].size());
    for (Signal& signal : channels)
      for (size_t i = 0; i < fade; ++i) signal[signal.size() - 1 - i] *= float(i) / fade;
  }

  // Normalises the loudest moment to the target loudness. Like the ear, it discounts bass and averages over a fifth of a second.
  float GetLevel() const {
    const size_t window = ToFrames(0.2f), frames = channels[0].size();
    Signal energy(frames);
    float peak = 0;
    for (const Signal& signal : channels) {
      Filter ear;
      ear.Tune(200, 0.7f, SampleRate);
      for (size_t i = 0; i < frames; ++i) {
        ear.Step(signal[i]);
        energy[i] += ear.High * ear.High / channels.size();
        peak = std::max(peak, std::abs(signal[i]));
      }
    }
    // The small start value keeps the division below finite for silence.
    double sum = 0, loudest = 1e-9;
    for (size_t i = 0; i < frames; ++i) {
      // The sum gains the newest frame and drops the one that left the window. It is divided by
      // the full window even before that has filled, so a steady sound of 0.1 s measures half the
      // energy of one of 0.2 s.
      sum += energy[i] - (i >= window ? energy[i - window] : 0);
      loudest = std::max(loudest, sum / window);
    }
    constexpr float highestPeak = 0.45f;
    // The smaller gain wins: with a peak of 0.9 the gain is at most 0.5, even if the target
    // loudness is then missed.
    return std::min<float>(ToGain(recipe.Loudness) / std::sqrt(loudest), highestPeak / std::max(peak, 1e-6f));
  }

  Samples Quantize(float level) const {
    Samples samples{int(channels.size()), {}};
    samples.Values.reserve(channels[0].size() * channels.size());
    // GetLevel holds peaks to 0.45, about 14745 after scaling, so the values fit into 16 bits.
    for (size_t i = 0; i < channels[0].size(); ++i)
      for (const Signal& signal : channels) samples.Values.push_back(std::lround(signal[i] * level * 32767));
    return samples;
  }

  const SoundRecipe& recipe;
  std::vector<Signal> channels;
};

}  // namespace

Samples RenderSound(const SoundRecipe& recipe) { return RecipeRenderer(recipe).Render(); }

}  // namespace vantor::engine
