#include "engine/Audio/SoundFilters.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace vantor::engine {

void Filter::Tune(float frequency, float resonance, float sampleRate) {
  const float g = std::tan(std::numbers::pi_v<float> * std::min(frequency / sampleRate, 0.45f));
  damping = 1 / resonance;
  a1 = 1 / (1 + g * (g + damping));
  a2 = g * a1;
  a3 = g * a2;
}

void Filter::Step(float input) {
  const float difference = input - second;
  const float band = a1 * first + a2 * difference;
  Low = second + a2 * first + a3 * difference;
  first = 2 * band - first;
  second = 2 * Low - second;
  Band = damping * band;
  High = input - Band - Low;
}

RoomEffect::RoomEffect(float seconds, float sampleRate, int spread) : blurs{Delay(225 + spread), Delay(556 + spread)} {
  for (int length : {1117, 1277, 1423, 1557}) {
    length += spread;
    combs.push_back({Delay(length), std::pow(10.0f, -3 * length / (seconds * sampleRate))});
  }
}

float RoomEffect::Step(float input) {
  float output = 0;
  for (Comb& comb : combs) {
    const float echo = comb.Line.Read();
    comb.Damped += 0.7f * (echo - comb.Damped);
    comb.Line.Write(input + comb.Feedback * comb.Damped);
    output += 0.25f * echo;
  }
  for (Delay& blur : blurs) {
    const float echo = blur.Read();
    blur.Write(output + 0.5f * echo);
    output = echo - 0.5f * output;
  }
  return output;
}

}  // namespace vantor::engine
