#include "engine/Audio/SoundRecipe.h"

#include <algorithm>

namespace vantor::engine {

float Glide::At(float part) const {
  if (Points.size() < 2) return Points.empty() ? 0 : Points[0];
  const float place = std::clamp(part, 0.0f, 1.0f) * (Points.size() - 1);
  const size_t from = std::min<size_t>(place, Points.size() - 2);
  return Points[from] + (Points[from + 1] - Points[from]) * (place - from);
}

Glide operator+(const Glide& a, const Glide& b) {
  Glide sum{std::vector<float>(std::max({a.Points.size(), b.Points.size(), size_t{1}}))};
  for (size_t i = 0; i < sum.Points.size(); ++i) {
    const float part = sum.Points.size() > 1 ? float(i) / (sum.Points.size() - 1) : 0;
    sum.Points[i] = a.At(part) + b.At(part);
  }
  return sum;
}

float SoundLayer::GetLength(float hold) const {
  if (Decay > 0) return Attack + Decay;
  if (Length > 0) hold = Length;
  return Instrument ? Instrument->GetLength(hold) : hold + Release;
}

float SoundRecipe::GetLength(float hold) const {
  float length = 0;
  for (const SoundLayer& layer : Layers)
    for (const SoundNote& note : layer.Notes) length = std::max(length, note.At + layer.GetLength(note.Hold > 0 ? note.Hold : hold));
  return length;
}

}  // namespace vantor::engine
