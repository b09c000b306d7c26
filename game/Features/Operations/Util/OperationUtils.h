#pragma once
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"

namespace vantor::operations {

// What an operation's results are worth, and how its objectives are called.
struct OperationUtils {
  // The largest factors for quick operations, once the server's settings are there.
  static inline float TimebonusCreditsFactor = 0;
  static inline float TimebonusOPFactor = 0;

  static int GetScaledCreditsValue(int rewardValue, int difficulty);
  // One for each kind of objective, in the order of their first appearance.
  static std::vector<Ptr<realtimeoperations::LoadingScreenStartEventObjectiveContext>> GetStartEventObjectiveContexts(
      const OperationData& operation);
};

}  // namespace vantor::operations
