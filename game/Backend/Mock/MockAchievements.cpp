#include "game/Backend/Mock/MockAchievements.h"

#include "game/Backend/Achievements/ConditionTypes.h"
#include "game/Backend/Mock/MockBackendConstructions.h"
#include "game/Backend/Mock/MockPlayerStatus.h"

namespace vantor::backend::mock {

using achievements::AchievementRegistryData;
using AchievementReward = AchievementRegistryData::RewardData;
namespace ConditionTypes = achievements::ConditionTypes;

void MockAchievements::AddEndpoints() {
  server->Serve("user/achievements", this, &MockAchievements::GetClaimed);
  server->Serve("mission/grant", this, &MockAchievements::Claim);
}

std::vector<achievements::UserAchievementResponseData> MockAchievements::GetClaimed(const MockRequest&) {
  std::vector<achievements::UserAchievementResponseData> answer;
  for (const auto& level : server->State.ClaimedAchievements) answer.emplace_back().Identifier = level;
  return answer;
}

int MockAchievements::GetReached(const std::string& condition) const {
  const auto& player = server->State.PlayerStatus;
  if (condition == ConditionTypes::PlayerLevel) return player.Level;
  if (condition == ConditionTypes::HqLevel) return server->Constructions->GetHqLevel();
  if (condition == ConditionTypes::DepotsBuilt) return server->Constructions->CountDepots();
  if (condition == ConditionTypes::GainedOperationPoints) return player.Counters.LeagueOp;
  return player.Counters.ToDictionary()[condition];
}

bool MockAchievements::Claim(const MockRequest& request) {
  const auto id = request.GetText("identifier");
  auto& claimed = server->State.ClaimedAchievements;
  const auto* level = server->GameData.FindAchievement(id);
  if (!level) throw MockRefusal("1", "No achievement found with id ", id);
  if (std::ranges::count(claimed, id) > 0)
    throw MockRefusal("2", "No achievement level found with non-claimed reward for achievement with id ", id);
  for (const auto& condition : level->Conditions)
    if (GetReached(condition.Identifier) < condition.Operand) throw MockRefusal("3", "Achievement ", id, " is not reached yet.");

  claimed.push_back(id);
  for (const auto& reward : level->Rewards)
    if (reward.Type == AchievementReward::RewardTypeCredits)
      server->PlayerStatus->Earn({.Credits = reward.Amount});
    else if (reward.Type == AchievementReward::RewardTypeEmeralds)
      server->PlayerStatus->Earn({.EMeralds = reward.Amount});
    else if (reward.Type == AchievementReward::RewardTypeExperience)
      server->PlayerStatus->AddExperience(reward.Amount);
    else if (reward.Type == AchievementReward::RewardTypePoints)
      server->State.PlayerStatus.Counters.AchievementPoints += reward.Amount;
  return true;
}

}  // namespace vantor::backend::mock
