/*
 * Connects the terrorist events to the counting in Objective and adds resistance values to the
 * setup that gangsters share. SetupGangster runs first, and its refusal ends the setup.
 */
#include "game/Features/RealTimeOperations/Objectives/TerroristObjective.h"

#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/VantorBaseObject.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

TerroristObjective::TerroristObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind)
    : GangsterObjective(std::move(definition), kind) {
  OpenOn(TerroristBehaviourEvent::BecomeTerrorist);
  FulfilOn(TerroristBehaviourEvent::GetArrested);
  DropOn(TerroristBehaviourEvent::ArrestedInjured);
}

bool TerroristObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  // Nothing below may run for a refused object, since the prototype is used without a further
  // check.
  if (!SetupGangster(object, target, GangsterTyp::TERRORIST)) return false;
  const TargetValues values(target);
  auto& prototype = *object->GetPrototype<TerroristType>();
  // Each value is optional; the prototype keeps its own where the server sends none.
  values.Read("ShootResistanceValue", prototype.ShootResistanceValue);
  values.Read("StunResistanceValue", prototype.StunResistanceValue);
  values.Read("StunCooldown", prototype.StunCooldown);
  return true;
}

}  // namespace vantor::realtimeoperations
