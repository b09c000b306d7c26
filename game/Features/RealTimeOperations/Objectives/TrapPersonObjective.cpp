/*
 * Sets up a wreck or an openable container whose passengers have to be cut out. The constructor
 * names the events that open and fulfil the objective; SetupEventObject then checks each target
 * object, copies the cutting time into its prototype and thins its passengers out to those whom
 * the target names. A target that fails a check is given up by returning early, so the wreck's own
 * initialisation comes last.
 */
#include "game/Features/RealTimeOperations/Objectives/TrapPersonObjective.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

TrapPersonObjective::TrapPersonObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : Objective(std::move(definition), kind) {
  OpenOn(TrapPersonBehaviourEvent::BecomeTrapped);
  FulfilOn(TrapPersonBehaviourEvent::PersonFreed);
}

bool TrapPersonObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  // The server knows trapped persons only in wrecks, so it calls a container a wreck too.
  const auto wreck = As<Car>(object);
  // The wording of the refusal follows the kind of target asked for, not the object that was
  // found.
  if (!wreck && !As<OpenableContainerObject>(object))
    return Reject(*object, IsVehicle(target) ? "is not a Wreck" : "is not an openable container");
  if (wreck) wreck->CarFunction = VantorCarFunction::ECF_WRECK;

  const TargetValues values(target);
  const auto prototype = object->GetPrototype<ObjectType>();
  if (!prototype) return Reject(*object, "has no prototype");
  values.Read("CutTimeMultiplicator", prototype->CutValue);

  auto& passengers = As<VantorMobileObject>(object)->PassengerList;
  if (passengers.empty()) {
    Logger<Objective>().LogError("Editor | target object '{0}' for trap person objective does not have passengers which we can cut out",
                                 object->Name);
    return false;
  }
  const auto trappedNames = values.GetTexts("TrapPersonRef");
  // The loop runs over a copy because both branches take passengers out of the real list. Empty
  // references go too, and a container's unnamed passengers are simply struck off, while a car
  // unloads them itself.
  for (const auto& passenger : std::vector(passengers)) {
    if (passenger && std::ranges::count(trappedNames, passenger->Name) > 0) continue;
    if (wreck && passenger)
      wreck->UnloadPassengerNoPos(passenger);
    else
      std::erase(passengers, passenger);
  }
  // Who will need a doctor counts among the injured from the start, not only once he is free.
  for (const auto& passenger : std::vector(passengers))
    if (const auto type = passenger ? passenger->GetPrototype() : nullptr; type && type->StartInjured)
      BehaviourEventHubs::GetInjured(passenger.Lock(), false);
  if (wreck) wreck->OnObjectiveCarWreckWasInit();
  return true;
}

}  // namespace vantor::realtimeoperations
