#pragma once
#include "game/Features/ConstructionAreas/Contexts/PlayerConstructionAreasContext.h"
#include "game/Features/Flags/Contexts/SelectFlagContext.h"
#include "game/Features/Player/Contexts/PlayerStatisticsContext.h"

namespace vantor::player {

// The player as all screens show them, or another player whose profile was fetched.
class PlayerStatusContext : public GameContext {
 public:
  int EntityId = 0;

  Property<std::string> Name;
  Property<std::string> VisitedPlayerFlag;
  Property<bool> Loaded;  // a fetched profile

  Property<int> Level, ParagonLevel;
  Property<bool> HasParagonLevel, IsMaxLevel;
  Property<int> CurrentExperience, RequiredExperience, RequiredExperienceForSlider;
  Property<int> ViewCurrentExperience, AdditiveExperience;  // the counting bar

  Property<bool> ExperienceBoostActive;
  Property<std::string> ActiveExperienceBoostIdentifier;
  Property<int> RemainingExperienceBoostMissions;
  Property<int64_t> DisabledExperienceBoostTimestamp;
  Property<float> RemainingExperienceBoostSeconds;

  Property<int> OperationPoints, SeasonOperationPoints;
  Property<int> LeagueLevel, MedalLevel, MedalId;
  Property<int> PlayerLeaguePreviousRank, PlayerLeaguePreviousTop;

  Property<bool> HasSyndicate;
  Property<std::string> SyndicateName;
  Property<int> SyndicateIconId, SyndicateLeagueLevel{1};
  Property<int> SyndicateLeaguePreviousRank, SyndicateLeaguePreviousTop;

  // Made once the player's data is there.
  Property<Ptr<constructionareas::PlayerConstructionAreasContext>> ConstructionAreas;
  Property<Ptr<PlayerStatisticsContext>> Statistics;
  Property<Ptr<flags::SelectFlagContext>> Flags;
  FIELDS(PlayerStatusContext, BASE(GameContext), Name, VisitedPlayerFlag, Loaded, Level, ParagonLevel, HasParagonLevel, IsMaxLevel,
         CurrentExperience, RequiredExperience, RequiredExperienceForSlider, ViewCurrentExperience, AdditiveExperience,
         ExperienceBoostActive, ActiveExperienceBoostIdentifier, RemainingExperienceBoostMissions, DisabledExperienceBoostTimestamp,
         RemainingExperienceBoostSeconds, OperationPoints, SeasonOperationPoints, LeagueLevel, MedalLevel, MedalId,
         PlayerLeaguePreviousRank, PlayerLeaguePreviousTop, HasSyndicate, SyndicateName, SyndicateIconId, SyndicateLeagueLevel,
         SyndicateLeaguePreviousRank, SyndicateLeaguePreviousTop, ConstructionAreas, Statistics, Flags)
};

}  // namespace vantor::player
