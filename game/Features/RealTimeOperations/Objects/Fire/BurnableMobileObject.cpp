#include "game/Features/RealTimeOperations/Objects/Fire/BurnableMobileObject.h"

#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/RequirePrototype.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

Ptr<BurnableType> BurnableMobileObject::GetPrototype() const {
  return RequirePrototype<BurnableType>(*this, "A BurnableMobileObject", "a BurnableType");
}

VantorGameObject& BurnableMobileObject::Self() { return *this; }

void BurnableMobileObject::InitFireComponent(FireComponent& fire) { fire.InitVehicle(*this); }

void BurnableMobileObject::LogMissingPrototype() const {
  Logger(this).LogError("Can't find prototype inside a burning mobile object {0} at position {1} , fireupdate stoped", Name,
                        GetObject().GetPath());
}

float BurnableMobileObject::GetExplosionWarning() const {
  const auto& hints = hqlevel::CurrentHqLevelData::GetInstance().HintTimeData;
  return hints ? float(hints->ExplosionHint) : 0;
}

void BurnableMobileObject::SetBurnable(bool burnable) {
  isBurnable = burnable;
  if (const auto fire = GetFireComponent()) fire->SetInsideHotRange(false);
}

void BurnableMobileObject::OnWake() {
  VantorMobileObject::OnWake();
  SetUpFire(HalfBurnState, FullBurnState);
}

// A vehicle may find its prototype only after this class has woken.
void BurnableMobileObject::OnEnable() {
  VantorMobileObject::OnEnable();
  ResetColdFire();
  StartFireLoop();
}

void BurnableMobileObject::EntityUpdate() {
  SetCoolingTemperature(GetWaterEnergy());
  VantorMobileObject::EntityUpdate();
  CountVisibleFire();
}

// Nobody can cut it open or tow it while it burns.
void BurnableMobileObject::OnBurning() {
  StatusIcon->ShowFWInfo = StatusIcon->ShowTecInfo = false;
  for (const auto& passenger : PassengerList)
    if (passenger) passenger->StatusIcon->ShowFWInfo = false;
}

}  // namespace vantor::realtimeoperations
