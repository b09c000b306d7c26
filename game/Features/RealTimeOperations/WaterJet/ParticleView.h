#pragma once
#include "game/Features/RealTimeOperations/WaterJet/SpawningView.h"

namespace vantor::realtimeoperations {

// Keeps one effect at every point of the jet's centre line.
class ParticleView : public SpawningView {
 public:
  FIELDS(ParticleView, BASE(SpawningView))

 private:
  void Draw(const GeometryProvider& jet, float seconds) override;

  std::vector<Ref<ParticleSystem>> particleSystems;  // the nozzle's first
};

}  // namespace vantor::realtimeoperations
