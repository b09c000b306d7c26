#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Scripts/TriggerCondition.h"
#include "game/Features/RealTimeOperations/Scripts/TriggerEvent.h"
#include "game/Features/Trigger/Components/TriggerExpressionComponent.h"

namespace vantor::realtimeoperations {

// One trigger script of the running operation: once its expression holds, its events change the scene.
class OperationTriggerScriptSystem : public Object {
 public:
  std::string TypeId;  // also the key of its supervisor's text

  // Binds the script to the objects of the event group. Faults are logged, and the rest of the script still works.
  void Init(const trigger::TriggerExpressionComponent& script, const SceneObject& eventGroup);

  bool UpdateCondition();  // true exactly once
  void TriggerEvents();
  void ShowTriggerIcon() const;

 private:
  void BindCondition(const Ptr<trigger::TriggerConditionData>& data, const SceneObject& eventGroup);
  void BindEvent(const Ptr<trigger::TriggerEventData>& data, const SceneObject& eventGroup);
  void CheckExpression() const;

  Ptr<trigger::ExpressionTreeNode> rootExpression;          // null if it is malformed
  std::map<std::string, Ptr<TriggerCondition>> conditions;  // by id
  std::vector<TriggerEvent> events;
  std::vector<Ref<VantorGameObject>> triggerObjects;  // those that its events have touched
  bool eventsWasTrigger = false;
};

}  // namespace vantor::realtimeoperations
