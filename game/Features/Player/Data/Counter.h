#pragma once
#include "game/Core/Vectors.h"

namespace vantor::player {

// The statistics counted during operations.
ENUM(Counter, Invalid = 0, RetrievedWrecks = 0, RescuedBurriedPersons = 0, ExtinguishedFires = 1, TreatedInjuries, RemovedWrecks,
     RescuedLockedPersons, ArrestedCriminals, SentAwayGapers, CraneSalvages, RescueEvacuations, RepairedDefects, BombsDefused,
     RescuedDrowningPerson, RescueHelicopter, ArrestedTerrorists, MissingFoundByDog, SuccessfulOperations, MedalsBronze, MedalsSilver,
     MedalsGold, MedalsPlatin, MedalsDiamond, MaxDecorationsPlaced, MaxLeagueOp, PreviousRank, PreviousLevel, PreviousSkipped, PreviousOp,
     LeagueLevel, PreviousOverallRank, PreviousOverallTop)

// Whether the statistics list it.
constexpr bool IsShowable(Counter counter) {
  return (counter >= Counter::ExtinguishedFires && counter <= Counter::MaxLeagueOp) || counter == Counter::PreviousOverallRank ||
         counter == Counter::PreviousOverallTop;
}

// The server's short names of its counters; its keys are "counter." followed by one of them.
namespace CounterId {
inline constexpr const char* AchievementPoints = "achievement_points";
inline constexpr const char* ExtinguishedFires = "burns";
inline constexpr const char* CreditsGained = "cr_gained";
inline constexpr const char* ArrestedCriminals = "criminals";
inline constexpr const char* DepotsBuilt = "depots_built";
inline constexpr const char* EmeraldsGained = "em_gained";
inline constexpr const char* ExperienceGained = "exp_gained";
inline constexpr const char* FallowAccessed = "fallow_accessed";
inline constexpr const char* TreatedInjuries = "injuries";
inline constexpr const char* MedalsBronze = "medals_bronze";
inline constexpr const char* MedalsGold = "medals_gold";
inline constexpr const char* MedalsSilver = "medals_silver";
inline constexpr const char* MedalsPlatin = "medals_platin";
inline constexpr const char* MedalsDiamond = "medals_diamond";
inline constexpr const char* MissionPoints = "mission_points";
inline constexpr const char* OperationPoints = "op_points";
inline constexpr const char* SuccessfulOperations = "successful_operations";
inline constexpr const char* UnionOperationPoints = "union_op_points";
inline constexpr const char* UnitsUpgraded = "units_upgraded";
inline constexpr const char* RemovedWrecks = "wrecks";
inline constexpr const char* CraneSalvages = "salvages";
inline constexpr const char* RescueEvacuations = "evacuations";
inline constexpr const char* RepairedDefects = "defects";
inline constexpr const char* MaxDecorationsPlaced = "max_decorations_placed";
inline constexpr const char* MaxLeagueOp = "max_league_op";
inline constexpr const char* RescuedLockedPersons = "shears";
inline constexpr const char* SentAwayGapers = "gapers";
inline constexpr const char* RescuedDrowningPerson = "drownings";
inline constexpr const char* RescueHelicopter = "helicopters";
inline constexpr const char* BombsDefused = "bombs";
inline constexpr const char* ArrestedTerrorists = "terrorists";
inline constexpr const char* MissingFoundByDog = "missing";
inline constexpr const char* LeagueLevel = "league_level";
inline constexpr const char* PreviousLevel = "prev_level";
inline constexpr const char* PreviousRank = "prev_rank";
inline constexpr const char* PreviousSkipped = "prev_skip";
inline constexpr const char* PreviousOp = "prev_op";
inline constexpr const char* PreviousOverallRank = "prev_overall_rank";
inline constexpr const char* PreviousOverallTop = "prev_overall_top";
}  // namespace CounterId

}  // namespace vantor::player
