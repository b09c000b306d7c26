#pragma once
#include <set>

#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"

namespace vantor::realtimeoperations {
class OperationBase;
}

namespace vantor::player {
enum class Counter;
}
namespace vantor::realtimeoperations {
class Objective;
}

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
  static std::vector<Ptr<realtimeoperations::LoadingScreenFinishEventObjectiveContext>> GetFinishEventObjectiveContexts(
      const realtimeoperations::OperationBase& operation);

  // For the server's record of a finished operation: the short names of an objective's work, and what it has resolved.
  static std::set<std::string> GetObjectiveNames(const realtimeoperations::Objective& objective);
  static void AddCounters(std::map<player::Counter, int>& counters, const realtimeoperations::Objective& objective);
};

}  // namespace vantor::operations
