/*
 * Gives scene objects with a defect component an active defect and counts them until the defect is
 * removed. Several objectives can listen to the same defect events, so each one reacts only to the
 * removal of targets it holds open.
 */
#include "game/Features/RealTimeOperations/Objectives/DefectObjective.h"

#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"

namespace vantor::realtimeoperations {

DefectObjective::DefectObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : Objective(std::move(definition), kind) {
  // With this flag OnResolved ignores an object that is not open here, instead of logging an
  // error.
  sharesHub = true;
  OpenOn(DefectBehaviourEvent::DefectAdded);
  FulfilOn(DefectBehaviourEvent::DefectRemoved);
}

bool DefectObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  const auto defect = object->Get<DefectComponent>();
  if (!defect) return Reject(*object, "does not have a defect component");
  defect->InitObjective();
  defect->SetDefect(true);
  TargetValues(target).Read("RepairTimeMultiplicator", defect->RepairValue);
  // Defective debris may also have persons under it; they are marked as buried, but the debris is
  // not made liftable here.
  if (const auto debris = As<ShatterObject>(object)) EventTargets::MarkPersonsBuried(*debris);
  return true;
}

}  // namespace vantor::realtimeoperations
