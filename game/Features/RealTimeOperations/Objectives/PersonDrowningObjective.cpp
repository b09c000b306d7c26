/*
 * Counts drowning people by their events and prepares those that the server names as targets.
 */
#include "game/Features/RealTimeOperations/Objectives/PersonDrowningObjective.h"

#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

PersonDrowningObjective::PersonDrowningObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind)
    : Objective(std::move(definition), kind) {
  OpenOn(PersonDrowningBehaviourEvent::GetDrowned);
  FulfilOn(PersonDrowningBehaviourEvent::GetRescued);
}

bool PersonDrowningObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto person = As<Human>(object);
  if (!person) return Reject(*object, "is not a human");
  // A person without a prototype becomes a Civilian and is turned away only if that fails.
  if (!person->Prototype && !person->SetPrototype("Civilian")) return Reject(*object, "has no prototype");
  // Read before the drowning starts, so the value is in place by then; without an entry the person
  // keeps their own.
  TargetValues(target).Read("RescueDrowningTimeMultiplicator", person->RescueDrowningValue);
  person->SetDrowning(true);
  return true;
}

}  // namespace vantor::realtimeoperations
