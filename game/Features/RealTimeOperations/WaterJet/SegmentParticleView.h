#pragma once
#include "game/Features/RealTimeOperations/WaterJet/SpawningView.h"

namespace vantor::realtimeoperations {

// Plays its effect at one point of the jet's centre line: again and again, or once each time that the water is on.
class SegmentParticleView : public SpawningView {
 public:
  int segment = 1;
  float chance = 1;
  float secondsToNextChance = 1;
  bool activateAtStart = false;  // the very first chance comes without waiting
  bool fireOnlyOnce = false;
  float fadeOutInSeconds = 2;  // how long a played effect's particles have to fade

  void OnEnable() override { stopped = false; }
  FIELDS(SegmentParticleView, BASE(SpawningView), segment, chance, secondsToNextChance, activateAtStart, fireOnlyOnce, fadeOutInSeconds)

 private:
  void Draw(const GeometryProvider& jet, float seconds) override;
  bool IsValidSegment(const GeometryProvider& jet) const { return segment >= 1 && size_t(segment) < jet.GetSpline().size(); }
  bool IsReadyToFire() const { return !stopped && !(fireOnlyOnce && fired); }
  void Fire(glm::vec3 point);
  void DisableEmissionAtStop();

  float timer = 0;
  bool fired = false, stopped = false;
};

}  // namespace vantor::realtimeoperations
