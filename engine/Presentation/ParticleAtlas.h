#pragma once
#include "engine/Graphics/Frame.h"

namespace vantor::engine {

// The sprites of all particle shapes, side by side. A flame has several frames, which it cycles through to flicker.
class ParticleAtlas {
 public:
  static constexpr int FlamePictures = 16;
  static_assert(EndOf(ParticleShape()) == int(ParticleShape::Flame) + 1, "a flame's frames come after all other shapes");
  static constexpr int CellCount = int(ParticleShape::Flame) + FlamePictures;
  static constexpr int Height = 96, Width = Height * CellCount;

  static std::vector<uint32_t> Paint();  // RGBA with premultiplied alpha
  // The texture coordinates of a point of a shape, whose corners lie at ±1.
  static glm::vec2 Locate(ParticleShape shape, glm::vec2 point, float phase = 0);
};

}  // namespace vantor::engine
