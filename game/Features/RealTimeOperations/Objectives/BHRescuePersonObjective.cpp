/*
 * Ties the helicopter rescue to the two events that open and fulfil its targets, and prepares each
 * scene person for it. The checks come first, so a rejected object is never marked as ready.
 */
#include "game/Features/RealTimeOperations/Objectives/BHRescuePersonObjective.h"

#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

BHRescuePersonObjective::BHRescuePersonObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind)
    : Objective(std::move(definition), kind) {
  OpenOn(BHRescueBehaviourEvent::BecomeBurried);
  FulfilOn(BHRescueBehaviourEvent::BecomeRescued);
}

bool BHRescuePersonObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto person = As<Human>(object);
  if (!person) return Reject(*object, "is not a human");
  // An existing prototype is kept and "Civilian" is only the fallback.
  if (!person->Prototype && !person->SetPrototype("Civilian")) return Reject(*object, "has no prototype");
  TargetValues(target).Read("BHRescueTimeMultiplicator", person->BHRescueValue);
  person->IsBHRescueReady = true;
  return true;
}

}  // namespace vantor::realtimeoperations
