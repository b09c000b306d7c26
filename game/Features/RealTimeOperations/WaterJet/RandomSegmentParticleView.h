#pragma once
#include "game/Features/RealTimeOperations/WaterJet/SpawningView.h"

namespace vantor::realtimeoperations {

// Plays its effect at random points of the jet's centre line.
class RandomSegmentParticleView : public SpawningView {
 public:
  float chancePerSegment = 0.1f;  // in each frame

  FIELDS(RandomSegmentParticleView, BASE(SpawningView), chancePerSegment)

 private:
  void Draw(const GeometryProvider& jet, float seconds) override;

  bool stopped = false;
};

}  // namespace vantor::realtimeoperations
