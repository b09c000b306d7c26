#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithCannon.h"

#include "game/Features/RealTimeOperations/Commands/Fire/CannonCommand.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/MonitorAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/WaterCannonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float CannonResetSeconds = 1.5f;
}

void ActionExtinguishWithCannon::Init(const Ptr<VantorGameObject>& target, bool cooling) {
  ActionExtinguish::Init(target, cooling);
  if (const auto cannon = Owner->Get<WaterCannonComponent>()) cannon->StopEmission();
}

// It aims only now, when the vehicle has arrived and knows which flame is nearest.
void ActionExtinguishWithCannon::StartAction() {
  const auto vehicle = GetOwner<Car>();
  ReturnDONE = !vehicle || !Target;
  if (ReturnDONE) return;

  if (!Target->IsBurning()) Cooling = true;
  if (const auto prototype = vehicle->GetPrototype<ExtinguishSquadCarType>()) Strength = prototype->ExtinguishStrength;
  if (const auto monitor = vehicle->WaterCannon.Lock()) {
    monitor->target = GetTargetGameObject();
    monitor->RotateMonitor = true;
    monitor->RotationFinished = false;
  }
  Report(OperationHook::OnActionExtinguisStarted);
}

ActionResult ActionExtinguishWithCannon::UpdateAction(float timeElapsed) {
  if (HasLostItsPurpose()) return AR_DONE;
  const auto monitor = GetOwner<Car>()->WaterCannon.Lock();
  if (monitor && monitor->target && !monitor->RotationFinished) return AR_CONTINUE;

  if (const auto cannon = Owner->Get<WaterCannonComponent>(); cannon && monitor) {
    cannon->SetTarget(monitor->target);
    cannon->StartEmission();
  }
  if (UpdateFireOut(timeElapsed) && *secondsSinceOut >= CannonResetSeconds) return GoOn();
  SendWater();
  loopSound.KeepPlaying(Owner->GetObject(), "TOVIK_TLF_03");
  return AR_CONTINUE;
}

bool ActionExtinguishWithCannon::Reaches(const Ptr<VantorGameObject>& fire) const {
  return CannonCommand::IsInRange(*GetOwner<Car>(), *fire, Owner->GetPosition());
}

void ActionExtinguishWithCannon::StopWater() {
  loopSound.FadeOut();
  if (const auto vehicle = GetOwner<Car>()) vehicle->ResetWaterCannon();
}

}  // namespace vantor::realtimeoperations
