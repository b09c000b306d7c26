#pragma once

#include "game/Features/Leaderboards/Data/LeagueData.h"
#include "game/Features/LevelUpInfo/Contexts/QueuedWindowContext.h"

namespace vantor::leaderboards {

// Compares a finished season with the next one.
class LeagueResetWindowContext : public levelupinfo::QueuedWindowContext {
 public:
  Property<std::string> Title{"League.End.Title"}, HeaderText;  // text keys
  Property<int> NewMedalId, NewMedalLevel, NewCreditReward, NewEmeraldReward, NewXpReward;
  Property<int> PreviousMedalId, PreviousMedalLevel, PreviousRank, PreviousOp;
  Property<bool> ShowMotivationText;

  void Show(const LeagueResetData& previous, const LeagueResetData& next);
  FIELDS(LeagueResetWindowContext, BASE(QueuedWindowContext), Title, HeaderText, NewMedalId, NewMedalLevel, NewCreditReward,
         NewEmeraldReward, NewXpReward, PreviousMedalId, PreviousMedalLevel, PreviousRank, PreviousOp, ShowMotivationText)
};

class PlayerLeagueResetWindowContext : public LeagueResetWindowContext {
 public:
  std::string GetWindowId() const override { return "PlayerLeagueReset"; }
  FIELDS(PlayerLeagueResetWindowContext, BASE(LeagueResetWindowContext))
};

class SyndicateLeagueResetWindowContext : public LeagueResetWindowContext {
 public:
  Property<int> FirstPlaceEmeraldsReward, SecondPlaceEmeraldsReward, ThirdPlaceEmeraldsReward;
  Property<std::string> SyndicateName;
  Property<int> SyndicateFlag;

  std::string GetWindowId() const override { return "SyndicateLeagueReset"; }
  FIELDS(SyndicateLeagueResetWindowContext, BASE(LeagueResetWindowContext), FirstPlaceEmeraldsReward, SecondPlaceEmeraldsReward,
         ThirdPlaceEmeraldsReward, SyndicateName, SyndicateFlag)
};

}  // namespace vantor::leaderboards
