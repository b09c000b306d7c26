#include "engine/Audio/SoundLayerRenderer.h"

#include <algorithm>
#include <numbers>
#include <random>

#include "engine/Audio/SoundFilters.h"

namespace vantor::engine {
namespace {

constexpr float FullCircle = 2 * std::numbers::pi_v<float>;

// Smooths the discontinuity of a saw or square wave; without this, high notes sound metallic.
float RoundedCorner(float phase, float step) {
  if (phase < step) {
    const float part = phase / step;
    return 2 * part - part * part - 1;
  }
  if (phase > 1 - step) {
    const float part = (phase - 1) / step;
    return 2 * part + part * part + 1;
  }
  return 0;
}

class LayerRenderer {
 public:
  LayerRenderer(const SoundLayer& layer, const PlayedNote& played, unsigned seed)
      : layer(layer), played(played), isEndless(played.IsEndless && layer.FillsNote()), random(seed) {}

  Signal Render() {
    Signal signal = layer.Instrument ? RenderInstrument() : RenderWave();
    if (layer.Formants[0].IsSet()) ShapeVowel(signal);
    FilterBy(signal, layer.Lowpass, layer.Resonance, &Filter::Low);
    FilterBy(signal, layer.Highpass, layer.Resonance, &Filter::High);
    FilterBy(signal, layer.Bandpass, layer.Resonance, &Filter::Band);
    ShapeLevel(signal);
    return signal;
  }

 private:
  Signal RenderInstrument() {
    const PlayedNote note{GetPitch(), layer.Length > 0 ? layer.Length : played.Hold, isEndless};
    Signal sum(ToFrames(isEndless ? note.Hold : layer.GetLength(note.Hold)));
    unsigned seed = 1;
    for (const SoundLayer& part : layer.Instrument->Layers)
      for (const SoundNote& start : part.Notes) Mix(sum, RenderLayer(part, note.Follow(start), seed++), ToFrames(start.At), 1, isEndless);
    return sum;
  }

  Glide GetPitch() const { return layer.IsTransposed ? layer.Pitch + played.Pitch : layer.Pitch; }

  Signal RenderWave() {
    Signal signal(isEndless ? ToFrames(played.Hold) : ToFrames(layer.GetLength(played.Hold)));
    if (layer.Source == Wave::Noise) {
      for (float& value : signal) value = Random() * 2 - 1;
      return signal;
    }
    const Signal steps = GetPhaseSteps(signal.size());
    if (layer.Source == Wave::Crackle) return RenderCrackle(steps);
    float phase = 0;
    for (size_t i = 0; i < signal.size(); ++i) {
      signal[i] = Oscillate(phase, steps[i]);
      phase += steps[i];
      phase -= std::floor(phase);
    }
    return signal;
  }

  // The phase increment of each sample. A looping tone is detuned slightly so that it ends on a whole cycle.
  Signal GetPhaseSteps(size_t frames) {
    const Glide pitch = GetPitch();
    const float vibratoRate = GetRate(layer.Vibrato, frames);
    Signal steps(frames);
    double cycles = 0;
    for (size_t i = 0; i < frames; ++i) {
      const float vibrato = vibratoRate > 0 ? layer.Vibrato.Depth / 1200 * std::sin(FullCircle * vibratoRate * i / SampleRate) : 0;
      steps[i] = std::exp2(pitch.At(float(i) / frames) + vibrato) / SampleRate;
      cycles += steps[i];
    }
    if (isEndless && cycles > 0.5)
      for (float& step : steps) step *= std::round(cycles) / cycles;
    return steps;
  }

  float Oscillate(float phase, float step) const {
    switch (layer.Source) {
      case Wave::Triangle:
        return 1 - 4 * std::abs(std::fmod(phase + 0.25f, 1.0f) - 0.5f);
      case Wave::Saw:
        return 2 * phase - 1 - RoundedCorner(phase, step);
      case Wave::Square:
        return (phase < 0.5f ? 1 : -1) + RoundedCorner(phase, step) - RoundedCorner(std::fmod(phase + 0.5f, 1.0f), step);
      default:
        return std::sin(FullCircle * phase);
    }
  }

  // Short random bursts of noise, mostly faint.
  Signal RenderCrackle(const Signal& chances) {
    const float fade = std::exp(-1 / (0.0015f * SampleRate));
    Signal signal(chances.size());
    float burst = 0;
    for (size_t i = 0; i < signal.size(); ++i) {
      if (Random() < chances[i]) burst = std::max(burst, std::pow(Random(), 3.0f));
      signal[i] = burst * (Random() * 2 - 1);
      burst *= fade;
    }
    return signal;
  }

  void FilterBy(Signal& signal, const Glide& frequency, float resonance, float Filter::* output) {
    if (!frequency.IsSet()) return;
    Apply(signal, isEndless, [&, filter = Filter(), place = size_t{0}, tuned = -1.0f](float value) mutable {
      const float wanted = frequency.At(float(place) / signal.size());
      if (wanted != tuned) filter.Tune(std::exp2(tuned = wanted), resonance, SampleRate);
      place = (place + 1) % signal.size();
      filter.Step(value);
      return filter.*output;
    });
  }

  // Higher voices have higher formants too.
  void ShapeVowel(Signal& signal) {
    const Glide throat{{0.25f * std::max(0.0f, GetPitch().At(0) - std::log2(120.0f))}};
    Signal sum(signal.size());
    for (size_t i = 0; i < layer.Formants.size(); ++i) {
      Signal formant = signal;
      FilterBy(formant, layer.Formants[i] + throat, 6 + 3 * i, &Filter::Band);
      for (size_t j = 0; j < sum.size(); ++j) sum[j] += formant[j] / (1 + i);
    }
    signal = std::move(sum);
  }

  void ShapeLevel(Signal& signal) {
    const float length = float(signal.size()) / SampleRate;
    Multiply(signal, layer.Level.IsSet(), [&](float, float part) { return ToGain(layer.Level.At(part)); });
    Multiply(signal, !isEndless, [&](float time, float) { return GetEnvelope(time, length); });
    const float tremolo = FullCircle * GetRate(layer.Tremolo, signal.size());
    Multiply(signal, layer.Tremolo.Depth > 0,
             [&](float time, float) { return 1 - layer.Tremolo.Depth * (0.5f - 0.5f * std::cos(tremolo * time)); });
    const std::vector<float> flutter = GetFlutter(length);
    Multiply(signal, layer.Flutter.Depth > 0, [&](float, float part) { return 1 - layer.Flutter.Depth * Smooth(flutter, part); });
  }

  template <class GetGain>
  static void Multiply(Signal& signal, bool isNeeded, GetGain getGain) {
    if (!isNeeded) return;
    for (size_t i = 0; i < signal.size(); ++i) signal[i] *= getGain(float(i) / SampleRate, float(i) / signal.size());
  }

  float GetEnvelope(float time, float length) const {
    float gain = 1;
    if (time < layer.Attack) gain = std::sin(FullCircle / 4 * time / layer.Attack);
    if (layer.Decay > 0 && time > layer.Attack) gain *= std::exp(-6.9f * (time - layer.Attack) / layer.Decay);  // by 60 dB
    const float left = length - time;
    if (left < layer.Release && !layer.Instrument) gain *= std::sin(FullCircle / 4 * left / layer.Release);
    return gain;
  }

  std::vector<float> GetFlutter(float length) {
    if (layer.Flutter.Depth == 0) return {};
    std::vector<float> points(2 + size_t(layer.Flutter.Rate * length));
    for (float& point : points) point = Random();
    if (isEndless) points.back() = points.front();
    return points;
  }

  static float Smooth(const std::vector<float>& points, float part) {
    const float place = part * (points.size() - 1);
    const size_t from = std::min<size_t>(place, points.size() - 2);
    const float way = place - from;
    return points[from] + (points[from + 1] - points[from]) * way * way * (3 - 2 * way);
  }

  // Wobbles must also end on a whole cycle in a loop.
  float GetRate(const Wobble& wobble, size_t frames) const {
    const float length = float(frames) / SampleRate;
    return isEndless ? std::round(wobble.Rate * length) / length : wobble.Rate;
  }

  float Random() { return float(random() - random.min()) / (random.max() - random.min()); }

  const SoundLayer& layer;
  const PlayedNote& played;
  const bool isEndless;
  std::minstd_rand random;
};

}  // namespace

PlayedNote PlayedNote::Follow(const SoundNote& note) const {
  return {note.Pitch ? Glide{{*note.Pitch}} : Pitch, note.Hold > 0 ? note.Hold : Hold, IsEndless && note.Hold == 0};
}

Signal RenderLayer(const SoundLayer& layer, const PlayedNote& note, unsigned seed) { return LayerRenderer(layer, note, seed).Render(); }

void Mix(Signal& sum, const Signal& signal, size_t start, float gain, bool isLoop) {
  size_t place = start;
  for (float value : signal) {
    if (place >= sum.size()) {
      if (!isLoop) return;
      place %= sum.size();
    }
    sum[place++] += gain * value;
  }
}

}  // namespace vantor::engine
