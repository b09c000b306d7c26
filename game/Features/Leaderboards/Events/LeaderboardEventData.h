#pragma once
#include "engine/Core/Core.h"

namespace vantor::backend::leagues {
struct LeagueLevelUpDownData;
struct LeagueOpsResponseData;
struct LeagueShowResponseData;
struct LeagueShowSyndicatesResponseData;
struct LeagueSyndicatesResponseData;
}  // namespace vantor::backend::leagues

namespace vantor::leaderboards {

struct PlayerLadderInitializedData : Object {
  int PlayerId = 0;
  int CurrentHQLevel = 0;
  Ptr<backend::leagues::LeagueOpsResponseData> LeagueOpsResponseData;
};

struct SyndicateLadderInitializedData : Object {
  int SyndicateId = 0;
  int CurrentHQLevel = 0;
  Ptr<backend::leagues::LeagueSyndicatesResponseData> LeagueSyndicatesResponseData;
};

struct PlayerLeagueInitializedData : Object {
  int PlayerId = 0;
  int CurrentHQLevel = 0;
  Ptr<backend::leagues::LeagueShowResponseData> LeagueShowResponseData;
  Ptr<backend::leagues::LeagueLevelUpDownData> LeagueLevelUpDownData;  // the leagues' rules
};

struct SyndicateLeagueInitializedData : Object {
  int PlayerId = 0;
  int CurrentHQLevel = 0;
  int SyndicateId = 0;
  Ptr<backend::leagues::LeagueShowSyndicatesResponseData> LeagueShowResponseData;
  Ptr<backend::leagues::LeagueLevelUpDownData> LeagueLevelUpDownData;
};

struct PlayerLeagueHqLevelData : Object {
  int LeagueMinHqLevel = 0;  // the HQ level that unlocks the leagues
  int CurrentHqLevel = 0;
};

}  // namespace vantor::leaderboards
