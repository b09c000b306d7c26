#pragma once
#include "engine/Graphics/Frame.h"
#include "engine/Graphics/ParticleCloud.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Plays an effect in the scene. The emitters follow the object's transform, but emitted particles do not. They are also simulated headless,
// because the game's rules count them.
class ParticleSystem : public Behaviour {
 public:
  std::string Effect;  // a file in content/effects
  bool PlaysOnEnable = true;
  float Age = 0;                       // for how many seconds it has been playing when it is enabled
  bool Emits = true;                   // if false, it keeps playing without emitting
  float Strength = 1;                  // multiplies the effect's emission rates
  static inline float DrawnShare = 1;  // the fraction of all particles that is drawn; the simulation keeps the others

  void Play();   // starts from the beginning unless already playing
  void Stop();   // existing particles live on
  void Clear();  // removes existing particles
  bool IsPlaying() const { return isPlaying; }
  int GetParticleCount() const;
  float GetDuration();
  // Fast-forwards by this time, optionally from the beginning.
  void Simulate(float seconds, bool restart = false);

  std::vector<ParticleBatch> GetBatches() const;
  void OnDraw(Frame& frame) const override { std::ranges::move(GetBatches(), std::back_inserter(frame.Particles)); }

  void OnEnable() override;
  void OnDisable() override;
  void OnLateUpdate() override;
  int GetExecutionOrder() const override { return 20; }  // after all that moves the emitters for this frame

 private:
  const ParticleEffect& Load();
  void Advance(float seconds);
  void Burst();

  Ptr<const ParticleEffect> effect;
  std::vector<ParticleCloud> clouds;
  bool isPlaying = false;
  float time = 0;  // within the current loop

  FIELDS(ParticleSystem, BASE(Behaviour), Effect, PlaysOnEnable, Age, Emits, Strength)
};

}  // namespace vantor::engine
