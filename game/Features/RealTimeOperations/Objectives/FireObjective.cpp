/*
 * Prepares scene objects and vehicles as fires and counts them until they stop burning. The setup
 * picks the burnable part by the target's type, applies the server's temperature, and accepts the
 * object only if it burns at the end. Vehicles also become wrecks that keep just the named
 * passengers.
 */
#include "game/Features/RealTimeOperations/Objectives/FireObjective.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

// With passengers A and B and the trapped name A, B is removed and A stays. Without any names
// every existing passenger is removed.
static void MakeBurningWreck(Car& car, const std::vector<std::string>& trappedNames) {
  car.CarFunction = VantorCarFunction::ECF_WRECK;
  std::erase_if(car.PassengerList, [&](const Ref<Human>& passenger) {
    if (!passenger) Logger<Objective>().LogError("Editor | A passenger from wreck '{0}' doesn't exist (pointer is null)", car.Name);
    // An empty reference yields false, so it is logged but stays in the list.
    return passenger && std::ranges::count(trappedNames, passenger->Name) == 0;
  });
}

FireObjective::FireObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : Objective(std::move(definition), kind) {
  OpenOn(FireBehaviourEvent::StartBurning);
  FulfilOn(FireBehaviourEvent::StopBurning);
}

bool FireObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto car = As<Car>(object);
  const auto fixture = As<BurnableObject>(object);
  // The definition decides which type is required: a vehicle target must be a Car, any other a
  // BurnableObject.
  if (IsVehicle(target) ? !car : !fixture) {
    Logger<Objective>().LogError("{0}{1}", object->Name,
                                 IsVehicle(target) ? " must be a BurnableMobileObject." : " must be a BurnableObject.");
    return false;
  }
  // One of the two is set here: without a car, the check above has required a fixture.
  Burnable& burnable = car ? static_cast<Burnable&>(*car) : *fixture;
  const auto fire = burnable.GetFireComponent();
  if (!fire) {
    Logger<Objective>().LogError("Editor | Missing fire component, please check object {0}", object->Name);
    return false;
  }

  const TargetValues values(target);
  fire->Shield = 0;
  // Without a temperature the fire keeps its own. A given one is scaled, so 50 with a main factor
  // of 2 becomes 100.
  if (const auto temperature = values.GetNumber("Temperature")) {
    fire->Temperature = *temperature * ScalingFactorDatas::GetMain();
    fire->WasBurning = true;
  }
  if (car)
    MakeBurningWreck(*car, values.GetTexts("TrapPersonRef"));
  else
    values.Read("ExplosionWarning", fixture->ExplosionWarning);
  burnable.OnFireObjectiveWasInit();
  // An object that does not burn by now is reported as a failed setup, and the base class does not
  // add it to the open targets.
  return As<VantorGameObject>(object)->IsBurning();
}

}  // namespace vantor::realtimeoperations
