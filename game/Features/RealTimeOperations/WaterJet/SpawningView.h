#pragma once
#include "engine/Graphics/ParticleSystem.h"
#include "game/Features/RealTimeOperations/WaterJet/WaterjetView.h"

namespace vantor::realtimeoperations {

// The base of the views that put particle effects along the jet. The effects become children of the view's object.
class SpawningView : public WaterjetView {
 public:
  std::string particleSystemPrefab;  // a file in content/effects; without one the view does nothing

  void UpdateElement(float seconds) final;
  FIELDS(SpawningView, BASE(WaterjetView), particleSystemPrefab)

 protected:
  virtual void Draw(const GeometryProvider& jet, float seconds) = 0;

  Ptr<ParticleSystem> CreateParticleSystem(glm::vec3 position) const;
  bool DoesEffectLoop() const;
  void DisableEmission() const;  // for all effects below the view
  static void DestroyWhenPlayed(ParticleSystem& effect, float extraSeconds = 0);
};

}  // namespace vantor::realtimeoperations
