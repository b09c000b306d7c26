#pragma once
#include "game/Features/RealTimeOperations/Objects/Fire/Burnable.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"

namespace vantor::realtimeoperations {

// Something that moves and can burn, if it has a `FireComponent` and is set to be burnable: the base of vehicles.
class BurnableMobileObject : public VantorMobileObject, public Burnable {
 public:
  bool IgniteableByArsonist = false;
  Ref<SceneObject> HalfBurnState, FullBurnState;  // by default the children "burn_half" and "burn_full"

  using VantorBaseObject::GetPrototype;
  Ptr<BurnableType> GetPrototype() const;

  bool IsBurning() const override { return IsOnFire(); }
  bool IsBurnable() const override { return isBurnable; }
  void SetBurnable(bool burnable) override;
  bool IsCoolable() const override { return isBurnable && !IsBurning(); }

  // Flames for a cutscene: the object doesn't burn.
  void StartParticleEffectWithoutBurning(bool fullburn) { GetFlames(fullburn).Prewarm(1); }

  void OnWake() override;
  void OnEnable() override;
  void EntityUpdate() override;

 private:
  VantorGameObject& Self() override;
  void InitFireComponent(FireComponent& fire) override;
  void LogMissingPrototype() const override;
  float GetExplosionWarning() const override;
  void OnBurning() override;

  bool isBurnable = false;

  FIELDS(BurnableMobileObject, BASE(VantorMobileObject), KEY(isBurnable, "IsBurnable"), IgniteableByArsonist, HalfBurnState, FullBurnState)
};

}  // namespace vantor::realtimeoperations
