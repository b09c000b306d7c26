/*
 * Describes the registry section "settings" as plain data, with a nested type for each group and a
 * FIELDS line that ties the members to the server's keys. ServerBackendSettings loads the outer
 * object whole, keeps a copy and answers its getters from it. The types hold no logic, and their
 * numbers start at 0, which is what a reader gets before the data has arrived.
 */
#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::settings {

// The game registry's "settings": several services read their own section.
struct GameRegistrySettingsData : Object {
  struct GeneralData : Object {
    std::string HeadQuarterTypeId;
    std::string ResearchTypeId;
    FIELDS(GeneralData, KEY(HeadQuarterTypeId, "hq_identifier"), KEY(ResearchTypeId, "dev_identifier"))
  };

  // Type says what Amount counts, such as "coins" or "exp" from the constants below.
  struct Reward : Object {
    std::string Type;
    int Amount = 0;
    FIELDS(Reward, KEY(Type, "type"), KEY(Amount, "amount"))
  };
  static constexpr const char* LeagueRewardTypeCoins = "coins";
  static constexpr const char* LeagueRewardTypeExp = "exp";

  struct Level : Object {
    std::string Description;
    std::vector<Reward> Rewards;
    // The order carries the place, so sorting or filtering this list would change who gets what.
    std::vector<int> SyndicateRewards;  // emeralds by place
    FIELDS(Level, KEY(Description, "description"), KEY(Rewards, "rewards"), KEY(SyndicateRewards, "syndicate_rewards"))
  };

  struct LeagueData : Object {
    int LevelDownCount = 0;  // how many ranks move down at a season's end
    int LevelUpCount = 0;
    int MinHqLevel = 0;
    std::vector<Level> Levels;  // entry 0 is league level 1
    FIELDS(LeagueData, KEY(LevelDownCount, "level_down_pct"), KEY(LevelUpCount, "level_up_pct"), KEY(MinHqLevel, "min_hq_level"),
           KEY(Levels, "levels"))
  };

  struct RTE : Object {
    float TimebonusFactorCredits = 0;
    float TimebonusFactorOP = 0;
    FIELDS(RTE, KEY(TimebonusFactorCredits, "timebonus_factor_credits"), KEY(TimebonusFactorOP, "timebonus_factor_op"))
  };

  struct Custom : Object {
    std::string Key;
    // A Value rather than a fixed type, so that one list can carry numbers and texts.
    // ExchangeRates, for one, turns it into a number itself.
    Value Amount;
    FIELDS(Custom, Key, KEY(Amount, "value"))
  };

  struct LocksData : Object {
    float AELockTimeSec = 0;
    FIELDS(LocksData, KEY(AELockTimeSec, "ae_lock_time_sec"))
  };

  struct SyndicateSettings : Object {
    int MinHqLevel = 0;
    int MinDepotLevel = 0;
    int MaxMemberCount = 0;
    // In days, unlike the next field. GetSyndicateInvitationTimeoutInSeconds converts it.
    int ApplicationExpireDays = 0;
    int RequestsExpireSeconds = 0;
    FIELDS(SyndicateSettings, KEY(MinHqLevel, "min_hq_level"), KEY(MinDepotLevel, "min_depot_level"), KEY(MaxMemberCount, "max_members"),
           KEY(ApplicationExpireDays, "application_expire_days"), KEY(RequestsExpireSeconds, "requests_expire_seconds"))
  };

  GeneralData General;
  LeagueData League;
  RTE RTESettings;
  std::vector<Custom> CustomValues;
  LocksData Locks;
  SyndicateSettings Syndicate;
  FIELDS(GameRegistrySettingsData, KEY(General, "general"), KEY(League, "league"), KEY(RTESettings, "rte"), KEY(CustomValues, "custom"),
         KEY(Locks, "locks"), KEY(Syndicate, "syndicate"))
};

}  // namespace vantor::backend::settings
