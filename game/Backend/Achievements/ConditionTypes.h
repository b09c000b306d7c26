#pragma once

// What an achievement level can require, beside the counters of operations.
namespace vantor::backend::achievements::ConditionTypes {

inline constexpr const char* DepotsBuilt = "counter.depots_built";
inline constexpr const char* FinishedResearchUpgrades = "counter.units_upgraded";
inline constexpr const char* GainedCredits = "counter.cr_gained";
inline constexpr const char* GainedOperationPoints = "player.league_op";
inline constexpr const char* HqLevel = "player.hq_level";
inline constexpr const char* PlayerLevel = "player.player_level";
inline constexpr const char* UnlockedConstructionAreas = "counter.fallow_accessed";
inline constexpr const char* MaxDecorationsPlaced = "counter.max_decorations_placed";
inline constexpr const char* MaxLeagueOp = "counter.max_league_op";

}  // namespace vantor::backend::achievements::ConditionTypes
