#pragma once
#include "engine/Graphics/ParticleSystem.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::realtimeoperations {

// Connects the fire-fighting plane to the HUD's special command button, and counts down until it can be called again.
class AirplaneComponent : public shell::EventManagerOperator {
 public:
  static constexpr float STARTFIREPLANECOOLDOWN = 1.1f;

  Ref<SceneObject> DisabledMesh;  // the plane's model, hidden between its runs
  Ref<ParticleSystem> ParticleEffect;

  float GetFirePlaneCooldown() const { return firePlaneCooldown; }
  void ResetFirePlaneCooldown();
  void StartWithNoFirePlaneCooldown();

  void OnWake() override;
  void OnUpdate() override;
  void OnDestroy() override;
  FIELDS(AirplaneComponent, BASE(shell::EventManagerOperator), DisabledMesh, ParticleEffect)

 protected:
  void Init() override;

 private:
  void StartCooldown(float seconds);
  void OnSpecialCommandButtonClicked();

  float firePlaneCooldown = 0;
};

}  // namespace vantor::realtimeoperations
