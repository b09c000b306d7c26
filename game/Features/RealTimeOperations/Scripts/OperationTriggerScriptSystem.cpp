#include "game/Features/RealTimeOperations/Scripts/OperationTriggerScriptSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/NonActiveObject.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

template <class T>
static Ptr<T> FindNamedBelow(const SceneObject& root, const std::string& name) {
  for (const auto& object : root.GetAllBelow<T>(true))
    if (object->Name == name) return object;
  return nullptr;
}

bool OperationTriggerScriptSystem::Init(const trigger::TriggerExpressionComponent& script, const SceneObject& eventGroup) {
  TypeId = script.ExpressionId;
  rootExpression = script.RootExpression;
  bool isSound = true;
  for (const auto& condition : *script.ConditionList) isSound &= BindCondition(condition, eventGroup);
  for (const auto& event : *script.TriggerEventList) isSound &= BindEvent(event, eventGroup);
  return isSound && CheckExpression();
}

bool OperationTriggerScriptSystem::BindCondition(const Ptr<trigger::TriggerConditionData>& data, const SceneObject& eventGroup) {
  const auto object = FindNamedBelow<VantorGameObject>(eventGroup, data->GameObjectName);
  if (!object) return Reject("Editor | No object found with the name '" + data->GameObjectName + "' check trigger conditions again");
  const auto condition = trigger::TriggerCondition::Create(data, object);
  if (!condition) return Reject("Unknown trigger condition " + data->TriggerType);
  conditions.emplace(data->Id, condition);
  return true;
}

bool OperationTriggerScriptSystem::BindEvent(const Ptr<trigger::TriggerEventData>& data, const SceneObject& eventGroup) {
  TriggerEvent event{data, FindNamedBelow<VantorGameObject>(eventGroup, data->GameObjectName)};
  if (!event.GameObject) event.NonActiveGameObject = FindNamedBelow<NonActiveObject>(eventGroup, data->GameObjectName);
  if (!event.GameObject && !event.NonActiveGameObject) return Reject("Can't find object " + data->GameObjectName);
  events.push_back(event);
  return true;
}

bool OperationTriggerScriptSystem::CheckExpression() const {
  if (!rootExpression) return Reject("The expression of trigger " + TypeId + " is malformed");
  std::vector<std::string> ids;
  rootExpression->CollectConditionIds(ids);
  return std::ranges::all_of(ids, [&](const auto& id) { return conditions.contains(id) || Reject("Missing condition " + id); });
}

bool OperationTriggerScriptSystem::Reject(const std::string& message) const {
  Logger(this).LogError(message);
  return false;
}

bool OperationTriggerScriptSystem::UpdateCondition() {
  if (eventsWasTrigger) return false;
  eventsWasTrigger = rootExpression->PerformConditionCheck([&](const auto& id) { return conditions.at(id)->PerformConditionCheck(); });
  return eventsWasTrigger;
}

void OperationTriggerScriptSystem::TriggerEvents() {
  for (const auto& event : events)
    if (event.Apply()) triggerObjects.push_back(event.GameObject);
  for (const auto& object : triggerObjects)
    if (object) object->TriggerList = triggerObjects;
}

void OperationTriggerScriptSystem::ShowTriggerIcon() const {
  for (const auto& object : triggerObjects)
    if (object) object->StatusIcon->ShowTriggerInfo = true;
}

}  // namespace vantor::realtimeoperations
