#pragma once
#include "game/Features/RealTimeOperations/Objects/Fire/Burnable.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"

namespace vantor::realtimeoperations {

class ProgressbarUI;

// Something that burns where it stands, if it has a `FireComponent`. One that sits directly below another follows its parent's fire.
class BurnableObject : public SimpleObject, public Burnable {
 public:
  BurnableObject();
  ~BurnableObject() override;

  bool IgniteableByArsonist = false;
  float ExplosionWarning = 75;                    // seconds before the explosion
  Ref<SceneObject> HalfBurnState, FullBurnState;  // by default the children "burn_half" and "burn_full"
  Ref<BurnableObject> BurnableParent;

  using VantorBaseObject::GetPrototype;
  Ptr<BurnableType> GetPrototype() const;
  bool BurnsByItself() const override { return !BurnableParent; }
  const std::vector<Ref<BurnableObject>>& GetChildrenBurnableObjects() const { return children; }

  bool IsBurning() const override { return IsOnFire(); }
  bool IsBurnable() const override { return isBurnable; }
  void SetBurnable(bool burnable) override { isBurnable = burnable; }
  bool IsCoolable() const override { return isBurnable && !IsBurning(); }

  // Flames for a cutscene: the object doesn't burn.
  void StartParticleEffectWithoutBurning(bool fullburn);
  void StopParticleEffectWithoutBurning() { isNonBurnableFire = false; }

  void UpdateState() override;
  void ChangeSmudRange(float range) override;

  void OnWake() override;
  void OnEnable() override;
  void OnStart() override;
  void EntityUpdate() override;
  void RemoveBars() override;

 protected:
  virtual void UpdateBars();

 private:
  VantorGameObject& Self() override;
  void InitFireComponent(FireComponent& fire) override;
  void LogMissingPrototype() const override;
  float GetExplosionWarning() const override { return ExplosionWarning; }
  void Prewarm(bool fullburn) override;

  void FindBurnableParent();

  bool isBurnable = true;
  std::vector<Ref<BurnableObject>> children;
  Ptr<ProgressbarUI> statusBar;

  FIELDS(BurnableObject, BASE(SimpleObject), KEY(isBurnable, "IsBurnable"), IgniteableByArsonist, ExplosionWarning, HalfBurnState,
         FullBurnState)
};

}  // namespace vantor::realtimeoperations
