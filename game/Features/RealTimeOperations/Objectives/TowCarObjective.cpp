#include "game/Features/RealTimeOperations/Objectives/TowCarObjective.h"

#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

TowCarObjective::TowCarObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : Objective(std::move(definition), kind) {
  sharesHub = true;  // a car that burns from the start can be towed, too, without being a target
  OpenOn(TowCarBehaviourEvent::CarBecomeWreck);
  FulfilOn(TowCarBehaviourEvent::CarWreckRemoved);
}

bool TowCarObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto wreck = As<Car>(object);
  if (!wreck) return Reject(*object, "is not a Wreck");
  wreck->CarFunction = VantorCarFunction::ECF_WRECK;
  TargetValues(target).Read("TowTimeMultiplicator", wreck->TowValue);
  // A wreck cannot be towed while someone is aboard, and only a trapped driver would ever be removed.
  if (std::ranges::count(target.TargetStates, TargetStates::TrapPerson) == 0)
    for (const auto& passenger : std::exchange(wreck->PassengerList, {}))
      if (passenger) passenger->GetObject().SetActive(false);
  wreck->OnObjectiveCarWreckWasInit();
  return true;
}

}  // namespace vantor::realtimeoperations
