#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

class OperationBase;

// What the event's limits are held against: the dead, the injured, the fires. Reaching one loses the operation.
class LooseConditions {
 public:
  int ForgivenFires = 0;  // don't count as burning objects

  void Begin();  // counts the fires that are there from the start
  std::optional<OperationLooseCondition> FindReached(const OperationBase& operation) const;

 private:
  int CountFor(OperationLooseCondition condition, const OperationBase& operation) const;

  int initialFires = 0;
};

}  // namespace vantor::realtimeoperations
