#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::playerstatus {

// The player's account.
struct UserGetResponseData : Object {
  struct AccountData : Object {
    float Credits = 0;
    float Emeralds = 0;
    float TYP = 0;
    float REP = 0;
    int Experience = 0;
    int Level = 0;
    FIELDS(AccountData, KEY(Credits, "cr"), KEY(Emeralds, "em"), KEY(TYP, "typ"), KEY(REP, "rep"), KEY(Experience, "exp"),
           KEY(Level, "lvl"))
  };

  struct BoosterData : Object {
    int Id = 0;
    int PlayerId = 0;
    std::string BoosterIdentifier;
    std::string BoosterTarget;
    float BoosterFactor = 0;
    int64_t EnabledTimestamp = 0;   // inactive if 0 or less
    int64_t DisabledTimestamp = 0;  // Unix seconds
    int NumberOfEvents = 0;         // boosted operations left
    int ExpiresSeconds = 0;
    FIELDS(BoosterData, KEY(Id, "id"), KEY(PlayerId, "player_id"), KEY(BoosterIdentifier, "booster_identifier"),
           KEY(BoosterTarget, "booster_target"), KEY(BoosterFactor, "booster_factor"), KEY(EnabledTimestamp, "enabled_timestamp"),
           KEY(DisabledTimestamp, "disabled_timestamp"), KEY(NumberOfEvents, "number_of_events"), KEY(ExpiresSeconds, "expires_seconds"))
  };

  struct BoostersData : Object {
    Ptr<BoosterData> ExperienceBoosterData;
    Ptr<BoosterData> CreditsBoosterData;
    FIELDS(BoostersData, KEY(ExperienceBoosterData, "exp"), KEY(CreditsBoosterData, "cr"))
  };

  struct LeagueData : Object {
    int LeagueId = 0;
    int LeagueLevel = 0;
    std::string LeagueName;
    FIELDS(LeagueData, KEY(LeagueId, "id"), KEY(LeagueLevel, "level"), KEY(LeagueName, "display_name"))
  };

  int Id = 0;
  std::string UserName;
  std::string Language;
  AccountData Account;
  Ptr<BoosterData> Booster;
  BoostersData Boosters;
  LeagueData League;
  int RankCount = 0;  // how many levels the experience table has

  FIELDS(UserGetResponseData, KEY(Id, "id"), KEY(UserName, "screen_name"), KEY(Language, "lang"), KEY(Account, "account"),
         KEY(Booster, "booster"), KEY(Boosters, "boosters"), KEY(League, "league"))
};

}  // namespace vantor::backend::playerstatus
