#pragma once
#include "game/Core/EntityComponent.h"
#include "game/Features/Trigger/Data/ExpressionTree.h"
#include "game/Features/Trigger/Data/TriggerData.h"

namespace vantor::trigger {

// A trigger script: conditions, the expression over them, and what happens when it holds.
struct TriggerExpressionComponent : EntityComponent {
  std::string ExpressionId;
  Ptr<List<Ptr<TriggerConditionData>>> ConditionList;
  Ptr<List<Ptr<TriggerEventData>>> TriggerEventList;
  Ptr<ExpressionTreeNode> RootExpression;
  FIELDS(TriggerExpressionComponent, BASE(EntityComponent), ExpressionId, ConditionList,
         KEY(TriggerEventList, "TriggerExpressionComponent.EventDataList"), RootExpression)
};

// One condition as an entity of its own. Three of its keys end in a blank.
struct TriggerConditionComponent : EntityComponent {
  std::string ConditionId, Operator = "==", LeftOperand = "Active";
  int RightOperand = 0;
  std::string GameObjectName;
  FIELDS(TriggerConditionComponent, BASE(EntityComponent), ConditionId, Operator,
         KEY(LeftOperand, "TriggerConditionComponent.LeftOperand "), KEY(RightOperand, "TriggerConditionComponent.RightOperand "),
         KEY(GameObjectName, "TriggerConditionComponent.GameObjectName "))
};

}  // namespace vantor::trigger
