#pragma once
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireEffectGroup.h"

namespace vantor::realtimeoperations {

// The fire model that `BurnableObject` and `BurnableMobileObject` share. It runs about once per second, not every frame.
class Burnable {
 public:
  bool IsHalfBurn = false, IsFullBurn = false;
  bool WasHalfBurn = false, WasFullBurn = false;
  float SmudRange = 0;  // soot, from 0 to 1

  virtual ~Burnable() = default;

  // The object's fire model, whichever kind of burnable it is; null if it has none.
  static Burnable* Of(const Ptr<VantorGameObject>& object);
  // Heats the burnable that the collider belongs to, unless that is the source of the heat.
  static void Heat(const Collider& collider, float damage, bool isExplosion, const VantorGameObject* source = nullptr);

  virtual bool BurnsByItself() const { return true; }                    // and not with another's fire
  Ptr<FireComponent> GetFireComponent() const { return fireComponent; }  // null for an object that never burns
  // The water of the last frame, which the next fire update counts as a rate per second.
  void SetCoolingTemperature(float delta) { deltaCoolingTemperature = delta; }
  void DoDamage(float damage, bool explosionDamagePercent);
  void UpdateFireImmediately();
  virtual void UpdateState();     // recomputes the burn stage and shows it
  void OnFireObjectiveWasInit();  // call it after setting shield and temperature

  void FullInitParticleSystem();  // shows the flames as if they had been burning for a while
  virtual void ChangeSmudRange(float range);

 protected:
  virtual VantorGameObject& Self() = 0;
  virtual void InitFireComponent(FireComponent& fire) = 0;
  virtual void LogMissingPrototype() const = 0;
  virtual float GetExplosionWarning() const = 0;  // seconds before the explosion
  virtual void OnBurning() {}                     // called at each fire update
  virtual void Prewarm(bool fullburn);

  void SetUpFire(const Ptr<SceneObject>& halfBurnState, const Ptr<SceneObject>& fullBurnState);
  void ResetColdFire();
  void StartFireLoop();
  bool IsOnFire() const { return fireComponent && fireComponent->IsBurning(); }
  void ShowStage(bool burning, float temperatureShare);
  void CountVisibleFire();
  FireEffectGroup& GetFlames(bool fullburn) { return fullburn ? fullBurnFlames : halfBurnFlames; }

  bool isNonBurnableFire = false;  // the flames are only for show

 private:
  Routine FireUpdate();
  Routine UpdateSmudRange(float goal);
  void Burn(FireComponent& fire, const BurnableType& prototype, float seconds);
  bool UpdateExplosion(const FireComponent* burningFire, const BurnableType& prototype);

  FireEffectGroup halfBurnFlames, fullBurnFlames;
  double lastUpdateTime = -10000;
  float deltaCoolingTemperature = 0;
  bool showExplosionWarning = true;
  Ref<FireComponent> fireComponent;
};

}  // namespace vantor::realtimeoperations
