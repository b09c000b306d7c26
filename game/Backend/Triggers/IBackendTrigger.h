#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::triggers {

struct ConditionsData : Object {
  std::string Identifier;
  std::string LeftOperand;  // "object.operand"
  std::string Operator;
  int RightOperand = 0;
  FIELDS(ConditionsData, KEY(Identifier, "identifier"), KEY(LeftOperand, "leftOp"), KEY(Operator, "operator"), KEY(RightOperand, "rightOp"))
};

struct TriggerEvent : Object {
  std::string Event;  // "object.event"
  std::vector<int> Values;
  FIELDS(TriggerEvent, KEY(Event, "event"), KEY(Values, "values"))
};

// One entry of the game registry's "triggers".
struct TriggerRegistryData : Object {
  std::string Identifier;
  std::vector<ConditionsData> Conditions;
  std::string expression;
  std::vector<TriggerEvent> Events;
  FIELDS(TriggerRegistryData, KEY(Identifier, "identifier"), KEY(Conditions, "conditions"), KEY(expression, "bools"), KEY(Events, "events"))
};

struct ServerTriggerCondition {
  std::string ID;
  std::string Operator;
  std::string LeftOperand;
  int RightOperand = 0;
  std::string GameObjectName;
};

struct ServerTriggerEvent {
  std::string GameObjectName;
  std::string EventName;
  std::vector<int> Values;
};

// When the expression over the conditions' ids holds, the events fire on their scene objects.
struct TriggerExpression : Object {
  std::string ID;
  std::vector<ServerTriggerCondition> Conditions;
  std::vector<ServerTriggerEvent> Events;
  std::string ExpressionString;
};

struct FindAllTriggerData : Object {
  std::vector<Ptr<TriggerExpression>> TriggerExpressionList;
};

class IBackendTrigger : public Object {
 public:
  virtual void FindAll(OnSuccess<Ptr<FindAllTriggerData>> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::triggers
