#pragma once
#include "engine/Graphics/ParticleCloud.h"
#include "engine/Graphics/Visible.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// An effect in the scene: fire, smoke, water. It stands, turns and grows with its object; particles that have left it go
// their own way. They move without a window too, since the game's rules count them.
class ParticleSystem : public Behaviour, public Visible {
 public:
  std::string Effect;  // a file in content/effects
  bool PlaysOnEnable = true;
  bool Emits = true;   // without, it plays on but nothing new comes
  float Strength = 1;  // times the effect's own rates

  void Play();   // from the beginning, unless it plays already
  void Stop();   // what is there lives on
  void Clear();  // what is there vanishes
  bool IsPlaying() const { return isPlaying; }
  int GetParticleCount() const;
  float GetDuration();
  // What would happen in this time happens now; from the beginning if asked.
  void Simulate(float seconds, bool restart = false);

  std::vector<ParticleBatch> GetBatches() const;
  void Show(Frame& frame) const override { std::ranges::move(GetBatches(), std::back_inserter(frame.Particles)); }

  void OnEnable() override;
  void OnDisable() override;
  void OnLateUpdate() override;

 private:
  const ParticleEffect& Load();
  void Advance(float seconds);
  void Burst();

  Ptr<const ParticleEffect> effect;
  std::vector<ParticleCloud> clouds;
  bool isPlaying = false;
  float time = 0;  // of the current round

  FIELDS(ParticleSystem, BASE(Behaviour), Effect, PlaysOnEnable, Emits, Strength)
};

}  // namespace vantor::engine
