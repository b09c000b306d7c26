#pragma once
#include "engine/Graphics/ParticleSystem.h"
#include "game/Features/RealTimeOperations/WaterJet/WaterjetView.h"

namespace vantor::realtimeoperations {

// Keeps a splash where the water meets its target, from the moment it arrives there until the last of it has.
class HitTargetParticleView : public WaterjetView {
 public:
  Ref<ParticleSystem> targetParticleSystem;

  void UpdateElement(float) override {
    if (!targetParticleSystem) return;
    targetParticleSystem->Emits = geometryProvider->GetActive() && !geometryProvider->start;
    if (!targetParticleSystem->Emits) return;
    SceneObject& splash = targetParticleSystem->GetObject();
    splash.SetPosition(geometryProvider->GetTargetHitPoint());
    splash.SetEulerAngles({0, 0, 0});
  }
  FIELDS(HitTargetParticleView, BASE(WaterjetView), targetParticleSystem)
};

}  // namespace vantor::realtimeoperations
