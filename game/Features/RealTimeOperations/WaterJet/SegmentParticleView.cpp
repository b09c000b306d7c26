#include "game/Features/RealTimeOperations/WaterJet/SegmentParticleView.h"

#include "game/Core/Random.h"

namespace vantor::realtimeoperations {

void SegmentParticleView::Draw(const GeometryProvider& jet, float seconds) {
  if (!IsValidSegment(jet)) return;
  if (jet.GetActive() && IsReadyToFire()) {
    const glm::vec3 point = jet.GetSpline()[segment];
    if (std::exchange(activateAtStart, false)) Fire(point);
    timer += seconds;
    if (timer >= secondsToNextChance && IsReadyToFire()) {
      timer = 0;
      Fire(point);
    }
  }
  if (jet.start) stopped = false;
  if (jet.stop && !stopped) DisableEmissionAtStop();
}

void SegmentParticleView::Fire(glm::vec3 point) {
  if (fireOnlyOnce) fired = true;
  if (!core::Random::Chance(chance)) return;
  const auto effect = CreateParticleSystem(point);
  if (!DoesEffectLoop()) DestroyWhenPlayed(*effect, fadeOutInSeconds);
}

// Looping effects go as well: every jet would otherwise leave its own behind.
void SegmentParticleView::DisableEmissionAtStop() {
  DisableEmission();
  if (DoesEffectLoop())
    for (const auto& effect : GetObject().GetAllBelow<ParticleSystem>())
      if (effect->Effect == particleSystemPrefab) DestroyWhenPlayed(*effect, fadeOutInSeconds);
  fired = false;
  stopped = true;
}

}  // namespace vantor::realtimeoperations
