#pragma once

#include "game/Shell/GameContext.h"

namespace vantor::backend::leagues {
struct ServerLeagueShowPlayerData;
struct ServerLeagueSyndicatesSyndicateData;
}  // namespace vantor::backend::leagues

namespace vantor::leaderboards {

// A row of a leaderboard.
class CommonEntryContext : public GameContext {
 public:
  int Id = 0;  // the player's or the syndicate's id
  bool ContextMenuEnabled = true;

  Property<int> Rank, OldRank, RankChange;
  Property<bool> HasRisen, HasFallen, IsOnPodium;
  Property<std::string> PlayerName, PlayerFlag;
  Property<int> PlayerLevel, ParagonLevel;
  Property<bool> HasParagonLevel, IsCurrentPlayer;
  Property<int> AchievementPoints, OperationPoints, Operations;
  Property<std::string> SyndicateName;
  Property<int> SyndicateMembers, SyndicateFlag;
  Property<bool> EnableSyndicate;
  Property<int> PreviousOverallRank, PreviousOverallTop;

  void Show(const backend::leagues::ServerLeagueShowPlayerData& player, int ownId);
  void Show(const backend::leagues::ServerLeagueSyndicatesSyndicateData& syndicate);

  void OnOpenContextMenu(glm::vec3 position);
  void VisitSyndicate();  // from a syndicate's row
  FIELDS(CommonEntryContext, BASE(GameContext), Rank, OldRank, RankChange, HasRisen, HasFallen, IsOnPodium, PlayerName, PlayerFlag,
         PlayerLevel, ParagonLevel, HasParagonLevel, IsCurrentPlayer, AchievementPoints, OperationPoints, Operations, SyndicateName,
         SyndicateMembers, SyndicateFlag, EnableSyndicate, PreviousOverallRank, PreviousOverallTop, OnOpenContextMenu, VisitSyndicate)

 private:
  void SetRanks(int rank, int oldRank);
  void SetPlayerLevel(int level);
};

// A row of a ladder, with the league of its player or syndicate.
class LadderEntryContext : public CommonEntryContext {
 public:
  Property<int> MedalLevel, MedalId;
  Property<std::string> Region;

  void SetLeagueLevel(int level);
  FIELDS(LadderEntryContext, BASE(CommonEntryContext), MedalLevel, MedalId, Region)
};

// A row of a league, marked if its rank leads to another league.
class LeagueEntryContext : public CommonEntryContext {
 public:
  Property<bool> WillAscend, WillDescend;
  FIELDS(LeagueEntryContext, BASE(CommonEntryContext), WillAscend, WillDescend)
};

}  // namespace vantor::leaderboards
