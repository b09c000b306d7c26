#pragma once
#include "engine/Graphics/ParticleEffect.h"

namespace vantor::engine {

// The living particles of one emitter.
class ParticleCloud {
 public:
  explicit ParticleCloud(Ptr<const ParticleEmitter> emitter) : emitter(std::move(emitter)) {}

  const ParticleEmitter& GetEmitter() const { return *emitter; }
  int GetCount() const { return int(grains.size()); }
  void Clear() { grains.clear(); }

  // New ones start where the emitter is, turned and scaled with it; from then on they are free.
  void Burst(const glm::mat4& place);
  // Time moves on, while so many new ones come each second.
  void Advance(float seconds, float rate, const glm::mat4& place);

  ParticleBatch GetBatch() const;

 private:
  struct Grain {
    glm::vec3 Position, Velocity, Force;
    float Age, Life, Size, Rotation, Spin, Phase, Flicker;
  };
  void Add(const glm::mat4& place, float age);
  void Move(Grain& grain, float seconds) const;

  Ptr<const ParticleEmitter> emitter;
  std::vector<Grain> grains;  // the oldest first
  float owed = 0;             // the part of a particle that is still to come
};

}  // namespace vantor::engine
