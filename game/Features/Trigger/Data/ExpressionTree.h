#pragma once
#include <functional>

#include "game/Features/Trigger/Data/TriggerData.h"

namespace vantor::trigger {

// A node of a parsed expression. The tree is never changed, so every operation that names its script shares it.
class ExpressionTreeNode : public Object {
 public:
  using ConditionCheck = std::function<bool(const std::string& conditionId)>;

  virtual bool PerformConditionCheck(const ConditionCheck& check) const = 0;
  virtual void CollectConditionIds(std::vector<std::string>& ids) const = 0;
};

// A leaf: the id of one condition.
class ExpressionEndTreeNode : public ExpressionTreeNode {
 public:
  explicit ExpressionEndTreeNode(std::string conditionId) : ConditionId(std::move(conditionId)) {}

  const std::string ConditionId;

  bool PerformConditionCheck(const ConditionCheck& check) const override { return check(ConditionId); }
  void CollectConditionIds(std::vector<std::string>& ids) const override { ids.push_back(ConditionId); }
};

// An operator. AND and OR skip their right child when the left one decides.
class ExpressionInnerTreeNode : public ExpressionTreeNode {
 public:
  ExpressionInnerTreeNode(Ptr<ExpressionTreeNode> left, LoogicalOperator logicalOperator, Ptr<ExpressionTreeNode> right)
      : LeftChild(std::move(left)), RightChild(std::move(right)), Operator(logicalOperator) {}

  const Ptr<ExpressionTreeNode> LeftChild, RightChild;
  const LoogicalOperator Operator;

  bool PerformConditionCheck(const ConditionCheck& check) const override {
    const bool left = LeftChild->PerformConditionCheck(check);
    if (Operator == LoogicalOperator::AND) return left && RightChild->PerformConditionCheck(check);
    if (Operator == LoogicalOperator::OR) return left || RightChild->PerformConditionCheck(check);
    return left != RightChild->PerformConditionCheck(check);
  }
  void CollectConditionIds(std::vector<std::string>& ids) const override {
    LeftChild->CollectConditionIds(ids);
    RightChild->CollectConditionIds(ids);
  }
};

}  // namespace vantor::trigger
