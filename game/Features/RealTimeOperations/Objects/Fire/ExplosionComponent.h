#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Blows its object up: sets the burnables around it on fire and injures the nearest persons.
class ExplosionComponent : public Behaviour {
 public:
  Ref<SceneObject> IntactState, DestroyedState;  // the models before and after
  Ref<SceneObject> ExplosionState;               // the effect; without one the object never counts as exploded
  bool ShakeCamera = true;
  float FireRadius = 0;
  float FireStrength = 0;  // the fraction of their maximum temperature that burnables receive
  float DamageRadius = 0;
  int DamageToMaxPersons = 0;

  bool IsExploded() const { return isExploded; }
  void SetExploded(bool exploded);  // only swaps the models
  void StartExplosion();
  void UpdateState();

  void OnWake() override;
  FIELDS(ExplosionComponent, BASE(Behaviour), IntactState, DestroyedState, ExplosionState, ShakeCamera, FireRadius, FireStrength,
         DamageRadius, DamageToMaxPersons)

 private:
  void ShowExplosion();
  Routine onExplosionFinished();
  void KillPassengers();
  void SpreadFire();
  void SpreadDamage();

  bool isExploded = false;
};

}  // namespace vantor::realtimeoperations
