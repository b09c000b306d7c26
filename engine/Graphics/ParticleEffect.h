#pragma once
#include "engine/Core/TypeInfo.h"
#include "engine/Graphics/Frame.h"

namespace vantor::engine {

// One kind of particle: how it spawns, moves and fades. Pairs are minimum and maximum; lists are spread evenly over its lifetime.
struct ParticleEmitter : Object {
  ParticleShape Shape = ParticleShape::Puff;
  bool Additive = false;

  float Rate = 0;   // particles per second
  int Burst = 0;    // particles emitted at once when the effect starts
  int Limit = 200;  // maximum number of live particles
  glm::vec2 Life{1};

  glm::vec3 Offset{0};  // the centre of the spawn box
  glm::vec3 Area{0};
  glm::vec3 Direction{0, 1, 0};
  float Spread = 0;  // in degrees to each side of the direction
  glm::vec2 Speed{0};
  glm::vec3 Force{0};  // acceleration from wind and gravity
  float Drag = 0;      // the fraction of velocity lost per second

  glm::vec2 Size{1};
  std::vector<float> Growth{1};   // size multiplier
  glm::vec2 Spin{0};              // degrees per second
  glm::vec2 Flicker{1.4f, 2.2f};  // for flames, in cycles per second
  std::vector<glm::vec4> Colours{glm::vec4(1)};

  FIELDS(ParticleEmitter, Shape, Additive, Rate, Burst, Limit, Life, Offset, Area, Direction, Spread, Speed, Force, Drag, Size, Growth,
         Spin, Flicker, Colours)
};

// An effect such as fire, smoke, water or confetti, as described by its file.
struct ParticleEffect : Object {
  float Duration = 1;  // seconds of emission before it loops or ends
  bool Loops = true;
  std::vector<Ptr<const ParticleEmitter>> Emitters;

  // From content/effects/NAME.xml, read once.
  static Ptr<const ParticleEffect> Get(const std::string& name);
  FIELDS(ParticleEffect, Duration, Loops)
};

}  // namespace vantor::engine
