#pragma once
#include "game/Core/EntityComponent.h"
#include "game/Features/Trigger/Data/TriggerData.h"

namespace vantor::trigger {

// A node of a parsed expression. An operation keeps it while its script runs.
class ExpressionTreeNode : public Object {
 public:
  virtual bool PerformConditionCheck() = 0;
};

// A trigger script: conditions, the expression over them, and what happens when it holds.
struct TriggerExpressionComponent : EntityComponent {
  std::string ExpressionId;
  Ptr<List<Ptr<TriggerConditionData>>> ConditionList;
  Ptr<List<Ptr<TriggerEventData>>> TriggerEventList;
  Ptr<ExpressionTreeNode> RootExpression;
  FIELDS(TriggerExpressionComponent, BASE(EntityComponent), ExpressionId, ConditionList,
         KEY(TriggerEventList, "TriggerExpressionComponent.EventDataList"), RootExpression)
};

}  // namespace vantor::trigger
