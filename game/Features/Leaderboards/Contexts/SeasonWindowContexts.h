#pragma once

#include "engine/Core/FieldsInSource.h"
#include "game/Features/LevelUpInfo/Contexts/QueuedWindowContext.h"

namespace vantor::leaderboards {

class LeagueLevelContext;

// What both windows around a season's end show: the league of the player, and that of the syndicate.
class SeasonWindowContext : public levelupinfo::QueuedWindowContext {
 public:
  SeasonWindowContext();
  ~SeasonWindowContext() override;

  Property<std::string> PlayerName, PlayerFlag;
  Ptr<LeagueLevelContext> PlayerLeague;

  Property<bool> IsSyndicateMember;  // and the syndicate was ranked last season
  Property<int> SyndicateIconId;
  Property<std::string> SyndicateName;
  Ptr<LeagueLevelContext> SyndicateLeague;
  FIELDS_IN_SOURCE(SeasonWindowContext)
};

// The results of the season that has ended.
class LeagueEndWindowContext : public SeasonWindowContext {
 public:
  Property<int> PlayerPreviousRank, PlayerPreviousOP, PlayerPreviousOverallRank, PlayerEstimatePercent;
  Property<int> SyndicatePreviousRank, SyndicatePreviousOP, SyndicatePreviousOverallRank, SyndicateEstimatePercent;
  Property<bool> IsMemberRewarded;  // the player earned points for the syndicate
  Property<int> SyndicatePreviousMemberReward;

  std::string GetWindowId() const override { return "LeagueEnd"; }
  FIELDS(LeagueEndWindowContext, BASE(SeasonWindowContext), PlayerPreviousRank, PlayerPreviousOP, PlayerPreviousOverallRank,
         PlayerEstimatePercent, SyndicatePreviousRank, SyndicatePreviousOP, SyndicatePreviousOverallRank, SyndicateEstimatePercent,
         IsMemberRewarded, SyndicatePreviousMemberReward)
};

// The leagues of the season that begins.
class LeagueStartWindowContext : public SeasonWindowContext {
 public:
  std::function<void()> Read;  // the last of both windows

  std::string GetWindowId() const override { return "LeagueStart"; }
  void OnRead() override {
    if (Read) Read();
  }
  FIELDS(LeagueStartWindowContext, BASE(SeasonWindowContext))
};

}  // namespace vantor::leaderboards
