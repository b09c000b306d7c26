/*
 * Prepares sunken cars for lifting and resolves each one when its rescue is reported. The
 * constructor subscribes to no event that would open further targets.
 */
#include "game/Features/RealTimeOperations/Objectives/RescueDrownWreckObjective.h"

#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

RescueDrownWreckObjective::RescueDrownWreckObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind)
    : Objective(std::move(definition), kind) {
  FulfilOn(RescueDrownWreckBehaviourEvent::Rescued);
}

bool RescueDrownWreckObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto car = As<Car>(object);
  if (!car) return Reject(*object, "is not a car");
  // Registered with the environment only after the type check, so a rejected object never gets
  // into its list of liftables.
  VantorEnviroment::Current().AddLiftable(car);
  car->IsLiftable = car->IsSunken = true;
  // Without an entry the car keeps its own lift value.
  TargetValues(target).Read("LiftTimeMultiplicator", car->LiftValue);
  return true;
}

}  // namespace vantor::realtimeoperations
