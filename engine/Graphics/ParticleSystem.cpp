/*
 * Runs an effect's timeline over one particle cloud per emitter. Play loads the effect if
 * necessary and begins with a burst; Advance then moves the clouds and, at the end of the
 * duration, either bursts again or stops playing. Stopping ends only the emission, and
 * OnLateUpdate goes on advancing until the last particle is gone.
 */
#include "engine/Graphics/ParticleSystem.h"

#include "engine/Scene/Time.h"

namespace vantor::engine {

const ParticleEffect& ParticleSystem::Load() {
  // Effect is read just once, so it must be set before the first Play or GetDuration.
  if (!effect) {
    effect = ParticleEffect::Get(Effect);
    for (auto& emitter : effect->Emitters) clouds.emplace_back(emitter);
  }
  return *effect;
}

float ParticleSystem::GetDuration() { return Load().Duration; }

void ParticleSystem::OnEnable() {
  if (PlaysOnEnable) Simulate(Age);
}

void ParticleSystem::OnDisable() {
  Stop();
  Clear();
}

void ParticleSystem::Play() {
  if (isPlaying) return;
  Load();
  isPlaying = true;
  time = 0;
  Burst();
}

void ParticleSystem::Stop() { isPlaying = false; }

void ParticleSystem::Clear() {
  for (auto& cloud : clouds) cloud.Clear();
}

void ParticleSystem::Burst() {
  if (Emits)
    for (auto& cloud : clouds) cloud.Burst(GetObject().GetMatrix());
}

int ParticleSystem::GetParticleCount() const {
  int count = 0;
  for (auto& cloud : clouds) count += cloud.GetCount();
  return count;
}

void ParticleSystem::Simulate(float seconds, bool restart) {
  if (restart) {
    Stop();
    Clear();
  }
  // Does nothing if already playing, so that without a restart the current loop continues.
  Play();
  // Short steps keep the motion close to that of normal frames, and Advance handles at most one
  // end of the loop per call.
  for (constexpr float Step = 1 / 30.f; seconds > 0; seconds -= Step) Advance(std::min(seconds, Step));
}

void ParticleSystem::OnLateUpdate() {
  if (isPlaying || GetParticleCount() > 0) Advance(Time::FrameTime());
}

void ParticleSystem::Advance(float seconds) {
  for (auto& cloud : clouds) cloud.Advance(seconds, isPlaying && Emits ? cloud.GetEmitter().Rate * Strength : 0, GetObject().GetMatrix());
  time += seconds;
  // The order matters: effect may still be null, but not while playing, as Play loads it first.
  if (!isPlaying || time < effect->Duration) return;
  time = 0;
  isPlaying = effect->Loops;
  if (isPlaying) Burst();
}

std::vector<ParticleBatch> ParticleSystem::GetBatches() const {
  std::vector<ParticleBatch> batches;
  for (auto& cloud : clouds)
    if (cloud.GetCount() > 0) batches.push_back(cloud.GetBatch(DrawnShare));
  // The layer's number becomes a bit mask: layer 3 gives 8.
  for (auto& batch : batches) batch.Layers = 1u << GetObject().GetLayer();
  return batches;
}

}  // namespace vantor::engine
