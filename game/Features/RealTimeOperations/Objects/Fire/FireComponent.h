#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {
class Collider;
}

namespace vantor::realtimeoperations {

class BurnableMobileObject;
class BurnableObject;
class BurnableType;
class VantorGameObject;

// The fire state of the burnable on its object: a shield that heat wears down, and a temperature that rises once the shield is gone.
class FireComponent : public Behaviour {
 public:
  static constexpr float SumdHalfBurn = 0.7f;    // the soot level of a half burn
  static constexpr float FullBurnFactor = 0.5f;  // the share of the maximum temperature from which a fire burns fully

  Ref<VantorGameObject> Owner;

  // From the owner's prototype.
  float MaxShield = 0, MaxTemperature = 0;
  float BurnPersonRadius = 0, BurnObjectRadius = 0;
  float BurnObjectDamage = 0;                  // heat per second that a full burn deals to its neighbours
  float StartInvulnerableAfterExtinguish = 0;  // seconds
  float FireResistance = 0;                    // the share of heat that the shield ignores
  float ShieldRegenerationValue = 0;           // per second

  // From the scene.
  bool AllowExtinguisher = true, AllowAirplanes = false;
  bool IsCoolable = true;
  bool IsAfloat = false;        // there is no ground to scorch
  bool SelfDestruction = true;  // removed at the start unless a list of burning targets claims it

  float Shield = 100, Temperature = 0;
  float invulnerableTime = 0;  // seconds left
  bool WasBurning = false;
  bool ExpBonusForExtinguish = false;
  bool isExtinguishedByHeli = false;

  void Init(BurnableObject& owner);
  void InitVehicle(BurnableMobileObject& owner);

  bool IsBurning() const { return Shield <= 0; }
  float GetTemperatureShare() const { return MaxTemperature > 0 ? Temperature / MaxTemperature : 0; }
  bool IsFullyHot() const { return GetTemperatureShare() >= FullBurnFactor; }
  // Heat arrived during this fire update or the previous one.
  bool IsInsideHotRange() const { return insideHotRange || insideHotRangeLastUpdate; }
  void SetInsideHotRange(bool inside) { insideHotRange = inside; }

  // Heat from an explosion is a share of the maximum temperature; any other heat is in shield points.
  void DoDamage(float damage, bool explosionDamagePercent);
  void Ignite();
  void OnExtinguish();
  void setShieldToMax() { Shield = MaxShield; }
  void clearFireTargets() { objectsInRange.reset(); }

  // The two halves of a fire update; the burnable changes the temperature between them.
  void BeginFireUpdate(bool isUnderWater);
  void doFireUpdate(float seconds);

  // The colliders that a fire or an explosion at this place reaches.
  static std::vector<Ref<Collider>> FindInRange(glm::vec3 centre, float radius);

  FIELDS(FireComponent, BASE(Behaviour), AllowExtinguisher, AllowAirplanes, IsCoolable, IsAfloat, SelfDestruction)

 private:
  void readPrototypeValues(const Ptr<BurnableType>& prototype);
  void StartBurning(float temperatureShare);
  void BecomeWreck();
  void updateShield(float seconds);
  void updateFireSpread(float seconds, bool fullDamage);
  void BurnPersons();

  bool insideHotRange = false, insideHotRangeLastUpdate = false;
  bool cooling = false;
  bool isVehicle = false;
  float shieldRegenerationDelayTime = 0;
  std::optional<std::vector<Ref<Collider>>> objectsInRange;
};

}  // namespace vantor::realtimeoperations
