/*
 * Counts pieces of debris, not the persons under them: each scene target must be a ShatterObject,
 * and the hub events open and fulfil it.
 */
#include "game/Features/RealTimeOperations/Objectives/BurriedObjective.h"

#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"

namespace vantor::realtimeoperations {

BurriedObjective::BurriedObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : Objective(std::move(definition), kind) {
  OpenOn(BurriedBehaviourEvent::BecomeBurried);
  FulfilOn(BurriedBehaviourEvent::BecomeRescued);
}

bool BurriedObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto debris = As<ShatterObject>(object);
  if (!debris) return Reject(*object, "is not a ShatterObject");
  TargetValues(target).Read("LiftTimeMultiplicator", debris->LiftValue);
  // This also marks the persons beneath as buried and shows them, unless the debris is set to hide
  // them.
  EventTargets::MakeLiftable(debris);
  return true;
}

}  // namespace vantor::realtimeoperations
