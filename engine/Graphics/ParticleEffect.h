#pragma once
#include "engine/Core/TypeInfo.h"
#include "engine/Graphics/Frame.h"

namespace vantor::engine {

// One kind of particles: how they come, move and fade. Two numbers are the least and the most; lists spread evenly over a life.
struct ParticleEmitter : Object {
  ParticleShape Shape = ParticleShape::Puff;
  bool Additive = false;

  float Rate = 0;   // new ones a second
  int Burst = 0;    // new ones at once, whenever the effect begins
  int Limit = 200;  // so many live at a time
  glm::vec2 Life{1};

  glm::vec3 Offset{0};  // they start in a box of this size around this point
  glm::vec3 Area{0};
  glm::vec3 Direction{0, 1, 0};
  float Spread = 0;  // in degrees to each side of the direction
  glm::vec2 Speed{0};
  glm::vec3 Force{0};  // wind and gravity: what the velocity gains each second
  float Drag = 0;      // the share of the velocity that is lost each second

  glm::vec2 Size{1};
  std::vector<float> Growth{1};   // times the size
  glm::vec2 Spin{0};              // degrees a second
  glm::vec2 Flicker{1.4f, 2.2f};  // of flames: rounds a second
  std::vector<glm::vec4> Colours{glm::vec4(1)};

  FIELDS(ParticleEmitter, Shape, Additive, Rate, Burst, Limit, Life, Offset, Area, Direction, Spread, Speed, Force, Drag, Size, Growth,
         Spin, Flicker, Colours)
};

// Fire, smoke, water or confetti as a text file describes it.
struct ParticleEffect : Object {
  float Duration = 1;  // seconds of emission, then it begins again or ends
  bool Loops = true;
  std::vector<Ptr<const ParticleEmitter>> Emitters;

  // From content/effects/NAME.xml, read once.
  static Ptr<const ParticleEffect> Get(const std::string& name);
  FIELDS(ParticleEffect, Duration, Loops)
};

}  // namespace vantor::engine
