#pragma once
#include "game/Features/Player/Data/Counter.h"

namespace vantor::backend::realtimeoperations {
struct ServerFinishedRealTimeEventType;
}

namespace vantor::player {

// Requests to the player status system. Beside each value stands its data.
ENUM(PlayerAction, Init,
     UpdateCreditsAndExperience,  // UpdateBalanceData, or none
     UpdateCredits,               // UpdateBalanceData, or none
     UpdateREP,                   // UpdateBalanceData, or none
     UpdateExperience,
     ChangeFlag,  // string: the flag's id
     UpdateOperationPoints,
     ChangeRegion,  // ChangeRegionData
     ResetRegion, UpdateExperienceBoost,
     GetProfile,  // GetProfileData
     GetFlag, UpdateAfterRTE, UpdateCounter, UpdateLeague)

// Where nothing else stands, the data is the player's entity id (int).
ENUM(PlayerEvent, Initialized, PlayerAdded, PlayerExperienceBoostUpdated, PlayerExperienceUpdated, PlayerNameUpdated, PlayerBalanceUpdated,
     PlayerFlagUpdated,  // PlayerFlagUpdatedData
     PlayerFlagBuild,    // string: the flag construction's type id
     PlayerRegionUpdated, LevelChanged, OperationPointsChanged, CountersChanged, PlayerLanguageUpdated, PlayerLeagueUpdated,
     AskForBoosterActivation,  // BoosterActivationData
     RequestPlayerEntityId,    // no data
     ReceivePlayerEntityId,
     CountersReceived,     // CountersResponseData
     OnUiCountersChanged,  // UiCountersData
     OnAccountVersionSet)  // no data

struct PlayerFlagUpdatedData : Object {
  std::string FlagName;
};

struct ChangeRegionData : Object {
  std::string Region;  // a text key
  std::string Mission;
};

// The counters to show, by the server's keys.
struct UiCountersData : Object {
  std::map<std::string, int> Counters;
};

// Any player's profile.
struct ProfileData : Object {
  std::string Name;
  std::string Flag;
  int Level = 0;
  int Exp = 0;
  int Experience = 0;  // within the level
  int RequiredExperience = 0;
  int AchievementPoints = 0, TotalAchievementPoints = 0;
  std::map<Counter, int> Counters;
  std::vector<Ptr<backend::realtimeoperations::ServerFinishedRealTimeEventType>> FinishedEventTypes;
  int MedalsBronze = 0, MedalsSilver = 0, MedalsGold = 0, MedalsPlatin = 0, MedalsDiamond = 0;
  int LeagueLevel = 0;
  int Operationpoints = 0, SeasonOperationpoints = 0;
  std::string SyndicateName;  // empty without a syndicate
  int SyndicateFlagId = 0;
  int SyndicateLeaguePreviousTop = 0, SyndicateLeaguePreviousRank = 0;
};

struct GetProfileData : Object {
  int PlayerId = 0;
  std::function<void(const Ptr<ProfileData>& profile)> Callback;
  std::function<void()> OnFailed;  // the player is told already
};

}  // namespace vantor::player
