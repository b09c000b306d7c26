#pragma once
#include "game/Core/EntityComponent.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Player/Data/Counter.h"

namespace vantor::player {

struct PlayerNameComponent : EntityComponent {
  std::string Name;      // the display name
  std::string Username;  // the name on the server
  FIELDS(PlayerNameComponent, BASE(EntityComponent), Name, Username)
};

struct ExperienceComponent : EntityComponent {
  int CurrentExperience = 0;   // within the level
  int RequiredExperience = 0;  // for the next level
  int Level = 1;
  FIELDS(ExperienceComponent, BASE(EntityComponent), CurrentExperience, RequiredExperience, Level)
};

// The booster that multiplies the player's experience.
struct ExperienceBoostComponent : EntityComponent {
  int64_t DisabledUnixTimestamp = 0;  // server time in seconds at which it ends
  int RemainingMissions = 0;
  float Factor = 0;
  std::string TypeId;

  bool BoosterActive() const { return DisabledUnixTimestamp > ServerTime::UnixTimestamp(); }
  FIELDS(ExperienceBoostComponent, BASE(EntityComponent), DisabledUnixTimestamp,
         KEY(RemainingMissions, "ExperienceBoostComponent.RemaningMissions"), Factor, TypeId)
};

struct FlagComponent : EntityComponent {
  std::string SpriteName;  // also the flag's id
  FIELDS(FlagComponent, BASE(EntityComponent), SpriteName)
};

struct LanguageComponent : EntityComponent {
  std::string Language = "de";
  FIELDS(LanguageComponent, BASE(EntityComponent), Language)
};

struct LeagueIdComponent : EntityComponent {
  int LeagueId = 0;
  int LeagueLevel = 0;
  FIELDS(LeagueIdComponent, BASE(EntityComponent), LeagueId, LeagueLevel)
};

struct OperationPointsComponent : EntityComponent {
  int OperationPoints = 0;        // all-time total
  int LeagueOperationPoints = 0;  // in the current season
  FIELDS(OperationPointsComponent, BASE(EntityComponent), OperationPoints,
         KEY(LeagueOperationPoints, "OperationPointsComponent.LeagueOpeartionPoints"))
};

struct CountersComponent : EntityComponent {
  std::map<Counter, int> Counters;
  int GainedCredits = 0;

  int GetCounter(Counter counter) const {
    const auto found = Counters.find(counter);
    return found == Counters.end() ? 0 : found->second;
  }
  void SetCounter(Counter counter, int value) { Counters[counter] = value; }
  // For what a construction's level asks: the server's name of a counter, such as "burns".
  int GetObjectiveCount(const std::string& objective) const { return GetCounter(CounterId::FromKey("counter." + objective)); }
  FIELDS(CountersComponent, BASE(EntityComponent), GainedCredits)
};

}  // namespace vantor::player
