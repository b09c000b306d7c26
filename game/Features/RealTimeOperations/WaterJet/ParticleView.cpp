#include "game/Features/RealTimeOperations/WaterJet/ParticleView.h"

namespace vantor::realtimeoperations {

void ParticleView::Draw(const GeometryProvider& jet, float) {
  const auto points = jet.GetActive() ? jet.GetSpline() : std::span<const glm::vec3>();
  while (particleSystems.size() > points.size()) {
    if (const auto effect = particleSystems.front().Lock()) {
      effect->Emits = false;
      DestroyWhenPlayed(*effect);
    }
    particleSystems.erase(particleSystems.begin());
  }
  while (particleSystems.size() < points.size()) {
    const auto effect = CreateParticleSystem(points[particleSystems.size()]);
    if (!DoesEffectLoop()) DestroyWhenPlayed(*effect);
    particleSystems.push_back(effect);
  }
}

}  // namespace vantor::realtimeoperations
