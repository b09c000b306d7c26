/*
 * Opens a target for each closed fence, fulfils it when the fence is opened, and makes the fences
 * prepared in the scene cuttable.
 */
#include "game/Features/RealTimeOperations/Objectives/CutFenceObjective.h"

#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"

namespace vantor::realtimeoperations {

CutFenceObjective::CutFenceObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : Objective(std::move(definition), kind) {
  OpenOn(CutFenceBehaviourEvent::FenceClosed);
  FulfilOn(CutFenceBehaviourEvent::FenceOpened);
}

bool CutFenceObjective::SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  // A target of another type is accepted untouched: it still counts as open, but is not marked as
  // cuttable here.
  if (target.Type != TargetTypes::Object) return true;
  const auto fence = As<SimpleObject>(object);
  const auto prototype = object->GetPrototype<ObjectType>();
  // Both are needed: the SimpleObject carries the flag, the prototype the cutting value.
  if (!fence || !prototype) return Reject(*object, "is not a fence");
  fence->IsCuttable = true;
  TargetValues(target).Read("CutTimeMultiplicator", prototype->CutValue);
  return true;
}

}  // namespace vantor::realtimeoperations
