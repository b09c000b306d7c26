/*
 * Computes the particle pictures from formulas and lays them out in one row of square cells. Each
 * shape has the cell of its enum value, and the flame, which must be the last shape, continues
 * through further cells with one picture per step of its phase. Paint fills the cells and Locate
 * finds points in them, so both must agree on this layout. Shapes are described in coordinates
 * from -1 to 1 across a cell.
 */
#include "engine/Presentation/ParticleAtlas.h"

#include <glm/gtc/constants.hpp>

namespace vantor::engine {
namespace {

float Wave(float turns) { return std::sin(turns * glm::two_pi<float>()); }

// How far a point lies inside a tongue that stands on `foot`; negative outside. Waves run up the tongue as the phase advances.
float InsideTongue(glm::vec2 point, glm::vec2 foot, glm::vec2 size, float phase) {
  constexpr float Belly = .27f;  // the height at which it is widest
  const float up = (point.y - foot.y) / size.y;
  if (up <= 0 || up >= 1) return -1;
  // The half-width grows like a quarter ellipse from 0 at the foot to 1 at the belly, then falls
  // along a cosine to 0 at the tip.
  const float outline = up < Belly ? std::sqrt(1 - std::pow(1 - up / Belly, 2.f))
                                   : std::pow(std::cos((up - Belly) / (1 - Belly) * glm::half_pi<float>()), 1.7f);
  // Side tongues lean outwards, from .3 at the foot to .6 at the tip. The sway is scaled by
  // height, which keeps the foot still.
  const float middle = foot.x * (1 + up) + .1f * size.y * up * Wave(1.2f * up - phase);
  // The phase enters the waves in whole multiples, so phase 1 looks like phase 0 and the animation
  // loops without a jump.
  return size.x * outline * (1 + .25f * up * Wave(2 * up - 2 * phase)) - std::abs(point.x - middle);
}

// A tall tongue between two that flare up in turn: red at the rim, yellow at the core.
glm::vec4 PaintFlame(glm::vec2 point, float phase) {
  // The largest value wins, which merges the three tongues into one outline.
  const float inside = std::max({InsideTongue(point, {0, -.97f}, {.5f, 1.82f + .1f * Wave(phase)}, phase),
                                 InsideTongue(point, {-.3f, -.9f}, {.3f, 1.1f + .25f * Wave(phase + .3f)}, phase + .4f),
                                 InsideTongue(point, {.3f, -.9f}, {.3f, 1.05f + .25f * Wave(phase + .75f)}, phase + .7f)});
  // Heat grows inwards and downwards: .5 deep at y = -.5 gives 1.15, the palest colour, while the
  // rim at y = 0 gives 0, which is red.
  const float heat = inside * 2 - point.y * .3f;
  glm::vec3 colour = glm::mix(glm::vec3(.96f, .27f, .07f), glm::vec3(1, .58f, .08f), glm::smoothstep(.05f, .4f, heat));
  colour = glm::mix(colour, glm::vec3(1, .85f, .2f), glm::smoothstep(.45f, .7f, heat));
  colour = glm::mix(colour, glm::vec3(1, .98f, .72f), glm::smoothstep(.8f, 1.05f, heat));
  return {colour, glm::smoothstep(0.f, .05f, inside) * glm::smoothstep(-1.f, -.7f, point.y)};
}

// Soft lumps that are brighter where they bulge.
glm::vec4 PaintCloud(glm::vec2 point) {
  // Each lump is a centre followed by a radius.
  constexpr glm::vec3 Lumps[] = {{0, 0, .7f}, {-.42f, .2f, .5f}, {.36f, .36f, .46f}, {.44f, -.26f, .46f}, {-.2f, -.46f, .48f}};
  float thickness = 0;
  // A lump adds 1 at its centre, .56 at half its radius and nothing outside.
  for (glm::vec3 lump : Lumps) thickness += std::pow(std::max(0.f, 1 - std::pow(glm::distance(point, glm::vec2(lump)) / lump.z, 2.f)), 2.f);
  return {glm::vec3(.8f + .2f * std::min(thickness, 1.f)), glm::smoothstep(0.f, .85f, thickness)};
}

glm::vec4 PaintShape(ParticleShape shape, glm::vec2 point, float phase) {
  const float distance = glm::length(point);
  const auto white = [](float cover) { return glm::vec4(1, 1, 1, cover); };
  switch (shape) {
    case ParticleShape::Puff:
      // Opaque up to a distance of .65, then fading to the edge.
      return white(glm::smoothstep(0.f, 1.f, (1 - distance) / .35f));
    case ParticleShape::Spark:
      return white(std::pow(glm::clamp(1 - distance, 0.f, 1.f), 2.f));
    case ParticleShape::Drop:
      // Squeezing x by 3.5 makes an upright ellipse about .29 wide to either side.
      return white(glm::smoothstep(0.f, 1.f, (1 - glm::length(point * glm::vec2(3.5f, 1))) / .4f));
    case ParticleShape::Flake:
      // The sine is zero in six directions, which become the arms. Multiplying by distance keeps
      // them from widening outwards. The edges of smoothstep are reversed so that cover falls as
      // the value rises.
      return white(distance > .95f ? 0 : glm::smoothstep(.16f, .05f, std::abs(std::sin(std::atan2(point.y, point.x) * 3)) * distance));
    case ParticleShape::Cloud:
      return PaintCloud(point);
    case ParticleShape::Glow:
      return white(std::pow(glm::smoothstep(1.f, 0.f, distance), 1.5f));
    case ParticleShape::Ring:
      // Rises from .6 to a peak at .9 and is gone at .98.
      return white(glm::smoothstep(.6f, .9f, distance) * glm::smoothstep(.98f, .9f, distance));
    case ParticleShape::Flame:
      return PaintFlame(point, phase);
  }
  return white(0);
}

}  // namespace

std::vector<uint32_t> ParticleAtlas::Paint() {
  std::vector<uint32_t> pixels;
  pixels.reserve(Width * Height);
  for (int y = 0; y < Height; ++y) {
    for (int x = 0; x < Width; ++x) {
      // Cells beyond the flame's first are still flames; their distance from it gives the phase.
      // For other shapes the phase is 0.
      const int cell = x / Height, shape = std::min(cell, int(ParticleShape::Flame));
      // Adding .5 samples pixel centres, so the picture is symmetrical in its cell.
      const glm::vec2 point = (glm::vec2(x % Height, y) + .5f) / (Height / 2.f) - 1.f;
      const glm::vec4 colour = PaintShape(ParticleShape(shape), point, float(cell - shape) / FlamePictures);
      pixels.push_back(glm::packUnorm4x8({glm::vec3(colour) * colour.a, colour.a}));
    }
  }
  return pixels;
}

glm::vec2 ParticleAtlas::Locate(ParticleShape shape, glm::vec2 point, float phase) {
  // The remainder wraps the phase, which must not be negative: with 8 pictures, 1.25 gives 10 and
  // then picture 2.
  const int cell = int(shape) + (shape == ParticleShape::Flame ? int(phase * FlamePictures) % FlamePictures : 0);
  // Maps -1 and 1 to the cell's edges and 0 to its middle.
  return {(float(cell) + point.x * .5f + .5f) / CellCount, point.y * .5f + .5f};
}

}  // namespace vantor::engine
