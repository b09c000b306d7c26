#pragma once
#include "game/Features/Trigger/Data/TriggerData.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// One condition of a running trigger script. It observes a scene object as 0 or 1, and once it has held, it stays true.
class TriggerCondition : public Object {
 public:
  struct Type;

  // Null if the record names no known type of condition.
  static Ptr<TriggerCondition> Create(const Ptr<trigger::TriggerConditionData>& data, const Ptr<VantorGameObject>& object);
  TriggerCondition(Ptr<trigger::TriggerConditionData> data, const Type& type, const Ptr<VantorGameObject>& object);

  bool PerformConditionCheck();
  static bool ConditionCheck(int leftOperand, std::string_view comparison, int rightOperand);

 private:
  Ptr<trigger::TriggerConditionData> data;
  const Type& type;
  Ref<VantorGameObject> gameObject;
  bool wasResolved = false;
};

}  // namespace vantor::realtimeoperations
