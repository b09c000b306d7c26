#pragma once

// What an achievement level can require: server counters and some player values.
namespace vantor::backend::achievements::ConditionTypes {

inline constexpr const char* ArrestedCriminals = "counter.criminals";
inline constexpr const char* ExtinguishedFires = "counter.burns";
inline constexpr const char* CraneSalvages = "counter.salvages";
inline constexpr const char* RescueEvacuations = "counter.evacuations";
inline constexpr const char* RepairedDefects = "counter.defects";
inline constexpr const char* RemovedWrecks = "counter.wrecks";
inline constexpr const char* TreatedInjuries = "counter.injuries";
inline constexpr const char* RescuedLockedPersons = "counter.shears";
inline constexpr const char* SentAwayGapers = "counter.gapers";
inline constexpr const char* RescuedDrowningPerson = "counter.drownings";
inline constexpr const char* RescueHelicopter = "counter.helicopters";
inline constexpr const char* BombsDefused = "counter.bombs";
inline constexpr const char* ArrestedTerrorists = "counter.terrorists";
inline constexpr const char* MissingFoundByDog = "counter.missing";
inline constexpr const char* SuccessfulOperations = "counter.successful_operations";
inline constexpr const char* DepotsBuilt = "counter.depots_built";
inline constexpr const char* FinishedResearchUpgrades = "counter.units_upgraded";
inline constexpr const char* GainedCredits = "counter.cr_gained";
inline constexpr const char* GainedOperationPoints = "player.league_op";
inline constexpr const char* HqLevel = "player.hq_level";
inline constexpr const char* PlacedDecorations = "player.decorations_placed";
inline constexpr const char* PlayerLevel = "player.player_level";
inline constexpr const char* UnlockedConstructionAreas = "counter.fallow_accessed";
inline constexpr const char* GainedBronzeMedals = "counter.medals_bronze";
inline constexpr const char* GainedSilverMedals = "counter.medals_silver";
inline constexpr const char* GainedGoldMedals = "counter.medals_gold";
inline constexpr const char* GainedPlatinMedals = "counter.medals_platin";
inline constexpr const char* GainedDiamondMedals = "counter.medals_diamond";
inline constexpr const char* MaxDecorationsPlaced = "counter.max_decorations_placed";
inline constexpr const char* MaxLeagueOp = "counter.max_league_op";

}  // namespace vantor::backend::achievements::ConditionTypes
