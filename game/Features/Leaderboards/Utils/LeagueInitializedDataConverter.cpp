/*
 * Condenses a league table and the rules into one LeagueResetData. SumUpLeague fills what depends
 * on the league alone, and the two overloads then search the table for the own row by id and add
 * its points and rank. Table and rules must both be set, since they are dereferenced before
 * anything is tested.
 */
#include "game/Features/Leaderboards/Utils/LeagueInitializedDataConverter.h"

#include "game/Features/Leaderboards/Data/LeagueToMedalConverter.h"
#include "game/Features/Leaderboards/Utils/LeagueReward.h"
#include "game/Features/Leaderboards/Utils/SeasonTime.h"

namespace vantor::leaderboards {

// The rewards follow from the league's level, so they are filled even if the own row is missing; a
// level of 0 or below yields 0 for both.
static LeagueResetData SumUpLeague(const std::string& nextReset, int level, const LeagueReward::Leagues& rules) {
  LeagueResetData season;
  season.Timestamp = SeasonTime::GetNextResetTimestamp(nextReset);
  season.MedalId = LeagueToMedalConverter::LeagueToMedalId(level);
  season.MedalLevel = LeagueToMedalConverter::LeagueToMedalLevel(level);
  season.CreditReward = LeagueReward::GetLeagueReward(rules, level, "coins");
  season.ExpReward = LeagueReward::GetLeagueReward(rules, level, "exp");
  return season;
}

LeagueResetData LeagueInitializedDataConverter::ToLeagueResetData(const PlayerLeagueInitializedData& data) {
  const auto& table = *data.LeagueShowResponseData;
  auto season = SumUpLeague(table.League.NextReset, table.League.Level, *data.LeagueLevelUpDownData);
  season.PlayersInLeague = table.League.PlayersCount;
  const auto own = std::ranges::find_if(table.Players, [&](const auto& row) { return row->Id == data.PlayerId; });
  // Without an own row the league's figures are still returned, with points and rank left at their
  // defaults.
  if (own == table.Players.end()) return season;
  season.OperationPoints = (*own)->OperationPoints;
  // A row that has no rank is passed on as rank 0.
  season.Rank = (*own)->Rank.value_or(0);
  return season;
}

LeagueResetData LeagueInitializedDataConverter::ToLeagueResetData(const SyndicateLeagueInitializedData& data) {
  const auto& table = *data.LeagueShowResponseData;
  auto season = SumUpLeague(table.League.NextReset, table.League.Level, *data.LeagueLevelUpDownData);
  const auto own = std::ranges::find_if(table.Syndicates, [&](const auto& row) { return row->Id == data.SyndicateId; });
  if (own == table.Syndicates.end()) return season;
  season.OperationPoints = (*own)->OperationPoints;
  season.Rank = (*own)->Rank;
  // Ranks count from 1 and reward places from 0, so rank 1 takes place 0. Rank 0 would ask for
  // place -1, for which the lookup pays 0.
  season.EmeraldReward = LeagueReward::GetSyndicateLeagueRewardForPlace(*data.LeagueLevelUpDownData, table.League.Level, season.Rank - 1);
  return season;
}

}  // namespace vantor::leaderboards
