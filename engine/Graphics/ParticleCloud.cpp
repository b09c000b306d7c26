/*
 * Simulates the particles of one emitter, kept in the order of their birth. Burst and Advance
 * create them through Add, Move integrates their motion, and GetBatch converts them for drawing by
 * sampling size and colour at their current age. Within Advance, old particles move first, then
 * new ones are added, and finally the expired ones are erased.
 */
#include "engine/Graphics/ParticleCloud.h"

#include <random>

namespace vantor::engine {
namespace {

// The same sequence in every run, for reproducibility.
float Random(float least, float most) {
  // One source serves all clouds, so an additional draw anywhere changes the numbers that follow
  // for the others.
  static std::minstd_rand source;
  return glm::mix(least, most, float(source() - source.min()) / float(source.max() - source.min()));
}
float Random(const glm::vec2& range) { return Random(range.x, range.y); }
glm::vec3 RandomInBox() { return {Random(-1, 1), Random(-1, 1), Random(-1, 1)}; }

// Interpolates values that are spread evenly from 0 to 1.
template <class T>
T Sample(const std::vector<T>& values, float at) {
  // Needs at least one value. With three values, .75 gives place 1.5, halfway between the second
  // and the third; at 1, next stays on the last.
  float place = at * float(values.size() - 1);
  size_t index = size_t(place), next = std::min(index + 1, values.size() - 1);
  return glm::mix(values[index], values[next], place - float(index));
}

}  // namespace

void ParticleCloud::Burst(const glm::mat4& place) {
  for (int i = 0; i < emitter->Burst; ++i) Add(place, 0);
}

void ParticleCloud::Advance(float seconds, float rate, const glm::mat4& place) {
  for (auto& grain : grains) Move(grain, seconds);
  owed += rate * seconds;
  // With rate 30 and 3.5 owed, the ages are 2.5/30, 1.5/30 and .5/30 s, oldest first, and .5 is
  // carried over. At rate 0 nothing is added to owed, which stays below 1, so there is no division
  // by zero. Particles refused at the limit are paid for too and don't pile up.
  for (; owed >= 1; --owed) Add(place, (owed - 1) / rate);
  std::erase_if(grains, [](auto& grain) { return grain.Age >= grain.Life; });
}

// New particles are aged as if they had been emitted evenly during the frame.
void ParticleCloud::Add(const glm::mat4& place, float age) {
  if (GetCount() >= emitter->Limit) return;
  float scale = glm::length(glm::vec3(place[1]));
  glm::vec3 direction = glm::normalize(emitter->Direction), aside = glm::cross(direction, RandomInBox());
  // The cross product gives a random axis at right angles to the direction. If the two vectors are
  // almost parallel it is too short to normalize, and the direction stays untilted.
  if (glm::length(aside) > 0.001f) direction = glm::angleAxis(glm::radians(Random(0, emitter->Spread)), glm::normalize(aside)) * direction;
  // Age is left at 0 for Move to advance. The matrix already scales position and velocity, while
  // force and size need the factor.
  Grain grain{
      .Position = place * glm::vec4(emitter->Offset + emitter->Area / 2.f * RandomInBox(), 1),
      .Velocity = glm::mat3(place) * direction * Random(emitter->Speed),
      .Force = emitter->Force * scale,
      .Life = Random(emitter->Life),
      .Size = Random(emitter->Size) * scale,
      .Rotation = emitter->Spin == glm::vec2(0) ? 0 : Random(0, 2 * glm::pi<float>()),  // falling drops hang straight down
      .Spin = glm::radians(Random(emitter->Spin)),
      .Phase = Random(0, 1),
      .Flicker = Random(emitter->Flicker),
      .Number = grains.empty() ? 0 : grains.back().Number + 1,
  };
  Move(grain, age);
  grains.push_back(grain);
}

void ParticleCloud::Move(Grain& grain, float seconds) const {
  grain.Age += seconds;
  grain.Velocity += grain.Force * seconds;
  // Without the lower bound, a drag of 40 over 1/30 s would give a factor of -.33 and reverse the
  // motion.
  grain.Velocity *= std::max(0.f, 1 - emitter->Drag * seconds);
  grain.Position += grain.Velocity * seconds;
  grain.Rotation += grain.Spin * seconds;
}

ParticleBatch ParticleCloud::GetBatch(float share) const {
  auto particles = std::make_shared<std::vector<Particle>>();
  particles->reserve(grains.size());
  for (auto& grain : grains) {
    // A share of .25 keeps the numbers 0, 4, 8 and so on. Choosing by number rather than by index
    // keeps a particle from flickering in and out as older ones are erased.
    if (std::fmod(double(grain.Number) * share, 1) >= share) continue;
    float age = std::min(grain.Age / grain.Life, 1.f);
    particles->push_back({grain.Position, grain.Size * Sample(emitter->Growth, age), grain.Rotation, Sample(emitter->Colours, age),
                          grain.Phase + grain.Flicker * grain.Age});
  }
  return {.Particles = particles, .Shape = emitter->Shape, .Additive = emitter->Additive};
}

}  // namespace vantor::engine
