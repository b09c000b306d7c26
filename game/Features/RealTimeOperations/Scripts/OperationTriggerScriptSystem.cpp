/*
 * Binds a trigger script to the objects of an event group and fires its events when its condition
 * expression holds. Init comes first: it finds the objects by name, fills conditions and events,
 * and logs what doesn't fit. UpdateCondition then evaluates the expression and reports success
 * once; it fires nothing itself, so the caller follows it with TriggerEvents. That call collects
 * the triggerObjects which ShowTriggerIcon marks.
 */
#include "game/Features/RealTimeOperations/Scripts/OperationTriggerScriptSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/NonActiveObject.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

// If several objects share the name, the first one found wins; null if there is none.
template <class T>
static Ptr<T> FindNamedBelow(const SceneObject& root, const std::string& name) {
  for (const auto& object : root.GetAllBelow<T>(true))
    if (object->Name == name) return object;
  return nullptr;
}

void OperationTriggerScriptSystem::Init(const trigger::TriggerExpressionComponent& script, const SceneObject& eventGroup) {
  TypeId = script.ExpressionId;
  rootExpression = script.RootExpression;
  for (const auto& condition : *script.ConditionList) BindCondition(condition, eventGroup);
  for (const auto& event : *script.TriggerEventList) BindEvent(event, eventGroup);
  CheckExpression();
}

void OperationTriggerScriptSystem::BindCondition(const Ptr<trigger::TriggerConditionData>& data, const SceneObject& eventGroup) {
  const auto object = FindNamedBelow<VantorGameObject>(eventGroup, data->GameObjectName);
  if (!object) Logger(this).LogError("Editor | No object found with the name '{0}' check trigger conditions again", data->GameObjectName);
  // Create is called even when the object is null. If two conditions share an id, emplace keeps
  // the first.
  if (const auto condition = TriggerCondition::Create(data, object))
    conditions.emplace(data->Id, condition);
  else
    Logger(this).LogError("Unknown trigger condition {0}", data->TriggerType);
}

void OperationTriggerScriptSystem::BindEvent(const Ptr<trigger::TriggerEventData>& data, const SceneObject& eventGroup) {
  TriggerEvent event{data, FindNamedBelow<VantorGameObject>(eventGroup, data->GameObjectName)};
  // Only a name without a VantorGameObject is looked up among the NonActiveObjects. The event is
  // kept even if both searches fail.
  if (!event.GameObject) event.NonActiveGameObject = FindNamedBelow<NonActiveObject>(eventGroup, data->GameObjectName);
  if (!event.GameObject && !event.NonActiveGameObject) Logger(this).LogError("Can't find object {0}", data->GameObjectName);
  events.push_back(event);
}

void OperationTriggerScriptSystem::CheckExpression() const {
  if (!rootExpression) return Logger(this).LogError("The expression of trigger {0} is malformed", TypeId);
  std::vector<std::string> ids;
  rootExpression->CollectConditionIds(ids);
  for (const auto& id : ids)
    if (!conditions.contains(id)) Logger(this).LogError("Missing condition {0}", id);
}

bool OperationTriggerScriptSystem::UpdateCondition() {
  // Once the events have been triggered this stays false, so a caller sees true a single time.
  if (eventsWasTrigger || !rootExpression) return false;
  eventsWasTrigger = rootExpression->PerformConditionCheck([&](const auto& id) {
    const auto condition = conditions.find(id);
    // An id without a condition counts as not fulfilled.
    return condition != conditions.end() && condition->second->PerformConditionCheck();
  });
  return eventsWasTrigger;
}

void OperationTriggerScriptSystem::TriggerEvents() {
  for (const auto& event : events)
    if (event.Apply()) triggerObjects.push_back(event.GameObject);
  // A second loop, so that each object gets the complete list. In a single pass the first of three
  // objects would get a list holding only itself. Entries can be null, because an event may have
  // only a NonActiveGameObject.
  for (const auto& object : triggerObjects)
    if (object) object->TriggerList = triggerObjects;
}

void OperationTriggerScriptSystem::ShowTriggerIcon() const {
  for (const auto& object : triggerObjects)
    if (object) object->StatusIcon->ShowTriggerInfo = true;
}

}  // namespace vantor::realtimeoperations
