/*
 * Looks up rewards by league level and yields 0 where no entry exists, so callers need no range
 * checks of their own. Both public methods go through GetLeagueRewardLevel, which turns a level
 * counted from 1 into a position in the rules' list. The pointer it returns refers into that list
 * and must not outlive it.
 */
#include "game/Features/Leaderboards/Utils/LeagueReward.h"

#include "game/Core/Logging/LogFactory.h"

namespace vantor::leaderboards {

using Level = backend::settings::GameRegistrySettingsData::Level;

const Level* LeagueReward::GetLeagueRewardLevel(const Leagues& leagues, int leagueLevel) {
  const int highest = static_cast<int>(leagues.Levels.size());
  // An empty list is ruled out here because the cap below would turn the level into 0 and the
  // index into -1.
  if (leagueLevel <= 0 || highest == 0) return nullptr;
  if (leagueLevel > highest)
    Logger<LeagueReward>().LogWarning(
        "[LeagueReward.GetLeagueRewardLevel] current selectedLeagueLevel ({0}) is capped by leagueLevelUpDownData.Levels.Length ({1})",
        leagueLevel, highest);
  // With 15 levels, level 20 is capped to 15 and reads index 14.
  return &leagues.Levels[static_cast<size_t>(std::min(leagueLevel, highest) - 1)];
}

int LeagueReward::GetLeagueReward(const Leagues& leagues, int leagueLevel, std::string_view type) {
  const auto* level = GetLeagueRewardLevel(leagues, leagueLevel);
  if (!level) return 0;
  // If a type is listed more than once, the first entry counts.
  const auto reward = std::ranges::find(level->Rewards, type, &backend::settings::GameRegistrySettingsData::Reward::Type);
  return reward == level->Rewards.end() ? 0 : reward->Amount;
}

int LeagueReward::GetSyndicateLeagueRewardForPlace(const Leagues& leagues, int leagueLevel, int place) {
  const auto* level = GetLeagueRewardLevel(leagues, leagueLevel);
  return level && place >= 0 && place < static_cast<int>(level->SyndicateRewards.size())
             ? level->SyndicateRewards[static_cast<size_t>(place)]
             : 0;
}

}  // namespace vantor::leaderboards
