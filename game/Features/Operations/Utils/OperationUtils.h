#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

#include "game/Core/PerGame.h"

namespace vantor::player {
enum class Counter;
}
namespace vantor::realtimeoperations {
class LoadingScreenFinishEventObjectiveContext;
class LoadingScreenStartEventObjectiveContext;
class Objective;
class OperationBase;
}  // namespace vantor::realtimeoperations

namespace vantor::operations {

struct OperationData;

// Reward formulas of operations, and the names of their objectives.
struct OperationUtils {
  static constexpr const char* CommandSprites = "Icons/CommandSprites/";

  // Rewards, rounded to whole numbers. The bonus values are what the quickest operation brings.
  static int GetScaledCreditsValue(int rewardValue, int difficulty);
  static int CalculateMaxCreditsBonusValue(int rewardValue, int difficulty);
  static int CalculateMaxCreditsBonusValue(int rewardValue);  // at the difficulty of the last operation
  static int GetTimeBonusValueForEXP(int rewardValue);
  static int GetTimeBonusValueForOP(int rewardValue);

  // The player sees a difficulty as the strength that the units need.
  static int ToStrength(int difficulty) { return 50 * difficulty + 50; }
  static int ToDifficulty(int strength) { return (strength - 100) / 50 + 1; }

  static std::vector<std::string> GetCommandIconNames(const realtimeoperations::Objective& objective);  // at most three
  static std::vector<Ptr<realtimeoperations::LoadingScreenFinishEventObjectiveContext>> GetFinishEventObjectiveContexts(
      const realtimeoperations::OperationBase& operation);
  // One for each kind of objective, in the order of their first appearance.
  static std::vector<Ptr<realtimeoperations::LoadingScreenStartEventObjectiveContext>> GetStartEventObjectiveContexts(
      const OperationData& operation);

  // For the server's record of a finished operation: the short names of an objective's work, and what it has resolved.
  static std::set<std::string> GetObjectiveNames(const realtimeoperations::Objective& objective);
  static void AddCounters(std::map<player::Counter, int>& counters, const realtimeoperations::Objective& objective);
};

}  // namespace vantor::operations
