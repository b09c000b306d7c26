#pragma once
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"

namespace vantor::realtimeoperations {

// The prototypes of things.

struct ObjectType : VantorBaseObjectType {
  ObjectType() { actorType = ActorType::AT_OBJECT; }
  float CutValue = 100;  // the work of cutting it open

  virtual bool IsHydrant() const { return false; }
  virtual bool IsEBox() const { return false; }
  FIELDS(ObjectType, BASE(VantorBaseObjectType), CutValue)
};

// The getters scale by the operation's difficulty and round down.
class BurnableType : public ObjectType {
 public:
  int InvulnerableAfterExtinguish = 5;  // seconds
  int BurnObjectRadius = 50, BurnPersonRadius = 50;

  int GetBurnObject() const { return Scale(burnObject); }  // damage per second to the burnables around it
  int GetBurnPerson() const { return Scale(burnPerson); }
  int GetMaxTemperature() const { return Scale(maxTemperature); }
  int GetTemperatureGrowth() const { return Scale(temperatureGrowth); }  // per second
  int GetMaxShield() const { return Scale(maxShield); }                  // it ignites when the shield is used up
  int GetShieldRegen() const { return Scale(shieldRegen); }              // per second
  float GetFireResistance() const { return std::clamp(fireResistance, 0.f, 1.f); }

  int burnObject = 1, burnPerson = 1, maxTemperature = 100, temperatureGrowth = 1, maxShield = 100, shieldRegen = 1;
  float fireResistance = 0;

 private:
  static int Scale(int value);

  FIELDS(BurnableType, BASE(ObjectType), InvulnerableAfterExtinguish, BurnObjectRadius, BurnPersonRadius, KEY(burnObject, "BurnObject"),
         KEY(burnPerson, "BurnPerson"), KEY(maxTemperature, "MaxTemperature"), KEY(temperatureGrowth, "TemperatureGrowth"),
         KEY(maxShield, "MaxShield"), KEY(shieldRegen, "ShieldRegen"), KEY(fireResistance, "FireResistance"))
};

struct HouseType : BurnableType {
  HouseType() { actorType = ActorType::AT_HOUSE; }
  float HouseRescueValue = 0;  // the work of a rescue from its windows, unless the event sets it
  FIELDS(HouseType, BASE(BurnableType), HouseRescueValue)
};

struct ShatterType : BurnableType {};  // debris

struct VegetationType : BurnableType {
  VegetationType() { actorType = ActorType::AT_VEGETATION; }
};

struct HydrantType : ObjectType {
  float HydrantRadius = 5;
  bool IsHydrant() const override { return true; }
  FIELDS(HydrantType, BASE(ObjectType), HydrantRadius)
};

struct EBoxType : ObjectType {
  bool IsEBox() const override { return true; }
};

struct BombType : ObjectType {};

struct OpenableContainerType : ObjectType {};

}  // namespace vantor::realtimeoperations
