#pragma once
#include "engine/Graphics/ParticleSystem.h"

namespace vantor::realtimeoperations {

// Switches the effect of a hand-held tool on and off: an extinguisher's foam, a gun's muzzle flash.
class EquipmentBehaviour : public Behaviour {
 public:
  Ref<ParticleSystem> Particles;  // may be null

  virtual void StartEmission();
  virtual void StopEmission();
  void Flash() {  // one burst, from its beginning
    StopEmission();
    StartEmission();
  }
  virtual void SetTarget(const Ptr<SceneObject>& target) {}

  void OnWake() override { StopEmission(); }
  FIELDS(EquipmentBehaviour, BASE(Behaviour), Particles)
};

}  // namespace vantor::realtimeoperations
