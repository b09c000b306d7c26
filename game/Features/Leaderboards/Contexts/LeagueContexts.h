#pragma once
#include "game/Features/Leaderboards/Contexts/CommonEntryContext.h"

namespace vantor::leaderboards {

class PlayerLeagueEntryContext : public CommonEntryContext {
 public:
  Property<bool> WillAscend, WillDescend;
  FIELDS(PlayerLeagueEntryContext, BASE(CommonEntryContext), WillAscend, WillDescend)
};

class SyndicateLeagueEntryContext : public CommonEntryContext {
 public:
  Property<bool> WillAscend, WillDescend;
  FIELDS(SyndicateLeagueEntryContext, BASE(CommonEntryContext), WillAscend, WillDescend)
};

class PlayerLeagueContext : public CommonContentContext {
 public:
  Collection<Ptr<PlayerLeagueEntryContext>> PlayerLeagueEntryContexts;
  Property<bool> IsEmpty, EmptyBecauseHQTooLow;
  Property<int> LeagueMinHqLevel;
  Property<int> MedalLevel, MedalId;
  Property<int> CreditReward, ExpReward;
  Property<std::string> PlayerName, PlayerFlag;
  FIELDS(PlayerLeagueContext, BASE(CommonContentContext), PlayerLeagueEntryContexts, IsEmpty, EmptyBecauseHQTooLow, LeagueMinHqLevel,
         MedalLevel, MedalId, CreditReward, ExpReward, PlayerName, PlayerFlag)
};

class SyndicateLeagueContext : public CommonContentContext {
 public:
  Collection<Ptr<SyndicateLeagueEntryContext>> SyndicateLeagueEntryContexts;
  Property<bool> IsEmpty, HasSyndicate;
  Property<int> MedalLevel, MedalId;
  Property<int> FirstPlaceEmeraldsReward, SecondPlaceEmeraldsReward, ThirdPlaceEmeraldsReward;
  FIELDS(SyndicateLeagueContext, BASE(CommonContentContext), SyndicateLeagueEntryContexts, IsEmpty, HasSyndicate, MedalLevel, MedalId,
         FirstPlaceEmeraldsReward, SecondPlaceEmeraldsReward, ThirdPlaceEmeraldsReward)
};

}  // namespace vantor::leaderboards
