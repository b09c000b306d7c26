#pragma once
#include "engine/Graphics/ParticleEffect.h"

namespace vantor::engine {

// The live particles of one emitter.
class ParticleCloud {
 public:
  explicit ParticleCloud(Ptr<const ParticleEmitter> emitter) : emitter(std::move(emitter)) {}

  const ParticleEmitter& GetEmitter() const { return *emitter; }
  int GetCount() const { return int(grains.size()); }
  void Clear() { grains.clear(); }

  // New particles start in the emitter's transform, then move independently in world space.
  void Burst(const glm::mat4& place);
  // Advances time, emitting rate particles per second.
  void Advance(float seconds, float rate, const glm::mat4& place);

  ParticleBatch GetBatch(float share = 1) const;  // this fraction of the particles, beginning with the first

 private:
  struct Grain {
    glm::vec3 Position, Velocity, Force;
    float Age, Life, Size, Rotation, Spin, Phase, Flicker;
    int Number;  // counts on while there are particles
  };
  void Add(const glm::mat4& place, float age);
  void Move(Grain& grain, float seconds) const;

  Ptr<const ParticleEmitter> emitter;
  std::vector<Grain> grains;  // oldest first
  float owed = 0;             // the fraction of a particle carried over to the next frame
};

}  // namespace vantor::engine
