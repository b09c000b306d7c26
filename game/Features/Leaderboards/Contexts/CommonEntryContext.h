#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::leaderboards {

// A row of a leaderboard.
class CommonEntryContext : public GameContext {
 public:
  int Id = 0;  // of the player or the syndicate
  bool ContextMenuEnabled = true;
  std::string OriginalPlayerName;

  Property<int> Rank, OldRank, RankChange;
  Property<std::string> PlayerName, PlayerFlag;
  Property<int> PlayerLevel, ParagonLevel;
  Property<bool> HasParagonLevel, IsCurrentPlayer;
  Property<int> AchievementPoints, OperationPoints, Operations;
  Property<std::string> SyndicateName;
  Property<int> SyndicateMembers, SyndicateFlag;
  Property<bool> EnableSyndicate;
  Property<int> PreviousOverallRank, PreviousOverallTop;
  FIELDS(CommonEntryContext, BASE(GameContext), Rank, OldRank, RankChange, PlayerName, PlayerFlag, PlayerLevel, ParagonLevel,
         HasParagonLevel, IsCurrentPlayer, AchievementPoints, OperationPoints, Operations, SyndicateName, SyndicateMembers, SyndicateFlag,
         EnableSyndicate, PreviousOverallRank, PreviousOverallTop)
};

// What all leaderboards have.
class CommonContentContext : public GameContext {
 public:
  Property<int64_t> RemainingSeasonTime;  // seconds
  FIELDS(CommonContentContext, BASE(GameContext), RemainingSeasonTime)
};

}  // namespace vantor::leaderboards
