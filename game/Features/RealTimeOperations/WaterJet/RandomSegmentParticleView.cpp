#include "game/Features/RealTimeOperations/WaterJet/RandomSegmentParticleView.h"

#include "game/Core/Random.h"

namespace vantor::realtimeoperations {

void RandomSegmentParticleView::Draw(const GeometryProvider& jet, float seconds) {
  if (jet.GetActive() && seconds > 0) {
    for (const glm::vec3& point : jet.GetSpline())
      if (core::Random::Chance(chancePerSegment)) DestroyWhenPlayed(*CreateParticleSystem(point));
  }
  if (jet.stop && !stopped) DisableEmission();
  stopped = jet.stop;
}

}  // namespace vantor::realtimeoperations
