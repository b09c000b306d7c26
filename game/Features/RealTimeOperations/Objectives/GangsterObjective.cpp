/*
 * Turns a scene person into a thug or terrorist and then overwrites the prototype's combat values
 * with those of the target. The conversion must come first, since it initiates the prototype that
 * receives the values.
 */
#include "game/Features/RealTimeOperations/Objectives/GangsterObjective.h"

#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

bool GangsterObjective::SetupGangster(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target, GangsterTyp type) {
  const auto person = As<Human>(object);
  if (!person) return Reject(*object, "is not a human");
  if (!EventTargets::MakeGangster(person, type)) return Reject(*object, "has no gangster prototype of its type");

  const TargetValues values(target);
  // The dereference relies on MakeGangster having confirmed a thug or terrorist prototype.
  auto& prototype = *person->GetPrototype<GangsterType>();
  values.Read("ReactionRadius", prototype.ReactionRadius);
  values.Read("AttackRange", prototype.AttackRange);
  values.Read("AttackDamage", prototype.AttackDamage);
  values.Read("AttackFrequence", prototype.AttackFrequence);
  // Two names are passed for this value; if no number is found, the prototype keeps its own.
  prototype.ArrestValue = values.GetNumber("ArrestTimeMultiplicator", "ArrestSpeedMultiplicator").value_or(prototype.ArrestValue);
  // Speed is set on the person, not on the prototype, and only if the target gives one.
  if (const auto speed = values.GetNumber("Movespeed")) person->SetSpeed(*speed);
  return true;
}

}  // namespace vantor::realtimeoperations
