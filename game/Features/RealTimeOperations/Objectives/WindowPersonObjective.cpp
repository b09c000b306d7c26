/*
 * Readies a house in which a person waits at a window. The constructor ties opening and fulfilment
 * to the window events, and SetupEventObject starts the rescue on the object's
 * HouseRescuePersonComponent and passes on the target's time multiplier. An object without that
 * component is refused before anything changes.
 */
#include "game/Features/RealTimeOperations/Objectives/WindowPersonObjective.h"

#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/VantorBaseObject.h"

namespace vantor::realtimeoperations {

WindowPersonObjective::WindowPersonObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind)
    : Objective(std::move(definition), kind) {
  OpenOn(WindowPersonBehaviourEvent::TrapPerson);
  FulfilOn(WindowPersonBehaviourEvent::SavePerson);
}

bool WindowPersonObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto rescue = object->Get<HouseRescuePersonComponent>();
  if (!rescue) return Reject(*object, "does not have a house rescue person component");
  rescue->StartRescue();
  TargetValues(target).Read("WindowRescueTimeMultiplicator", rescue->HouseRescueTimeMultiplicator);
  return true;
}

}  // namespace vantor::realtimeoperations
