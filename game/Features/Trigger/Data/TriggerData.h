#pragma once
#include "game/Core/Vectors.h"

namespace vantor::trigger {

ENUM(LoogicalOperator, AND, OR, XOR)

// A condition of a trigger script: compares something of a scene object with a number.
struct TriggerConditionData : Object {
  std::string Id;  // its name in the script's expression
  std::string GameObjectName;
  std::string Operator;  // "==", "!=", ">=" or "<="
  std::string TriggerType;
  int RightOperand = 0;
};

// What a trigger script does to a scene object once its expression holds.
struct TriggerEventData : Object {
  std::string GameObjectName;
  std::string EventName;
  std::vector<int> Values;
};

}  // namespace vantor::trigger
