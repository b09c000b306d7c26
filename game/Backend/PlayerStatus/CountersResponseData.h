#pragma once
#include "game/Features/Player/Data/Counter.h"

namespace vantor::backend::playerstatus {

struct OperationCountersResponseData : Object {
  std::map<player::Counter, int> OperationCounters;
};

// All of a player's server-side counters.
struct CountersResponseData : Object {
  int ArrestedCriminals = 0;
  int ExtinguishedFires = 0;
  int CraneSalvages = 0;
  int RescueEvacuations = 0;
  int RepairedDefects = 0;
  int RemovedWrecks = 0;
  int TreatedInjuries = 0;
  int RescuedLockedPersons = 0;
  int SentAwayGapers = 0;
  int RescuedDrowningPerson = 0;
  int RescueHelicopter = 0;
  int BombsDefused = 0;
  int ArrestedTerrorists = 0;
  int MissingFoundByDog = 0;
  int AchievementPoints = 0;
  int CreditsGained = 0;
  int EmeraldsGained = 0;
  int ExperienceGained = 0;
  int MissionPoints = 0;
  int OperationPoints = 0;
  int DepotsBuilt = 0;
  int SuccessfulOperations = 0;
  int FallowAccessed = 0;
  int MedalsBronze = 0;
  int MedalsGold = 0;
  int MedalsPlatin = 0;
  int MedalsDiamond = 0;
  int MedalsSilver = 0;
  int UnionOperationPoints = 0;
  int UnitsUpgraded = 0;
  int MaxDecorationsPlaced = 0;
  int MaxLeagueOp = 0;
  int LeagueOp = 0;  // in the current season
  int LeagueLevel = 0;
  int PreviousLevel = 0;  // this and the following are for the previous season
  int PreviousRank = 0;
  int PreviousSkipped = 0;  // 1 if the player sat it out
  int PreviousOp = 0;
  int PreviousOverallRank = 0;
  int PreviousOverallTop = 0;

  // By the server's keys, such as "counter.burns"; without the running season's points.
  std::map<std::string, int> ToDictionary() const;
  Ptr<OperationCountersResponseData> GetOperationCountersResponseData() const;

  FIELDS(CountersResponseData, KEY(ArrestedCriminals, "counter.criminals"), KEY(ExtinguishedFires, "counter.burns"),
         KEY(CraneSalvages, "counter.salvages"), KEY(RescueEvacuations, "counter.evacuations"), KEY(RepairedDefects, "counter.defects"),
         KEY(RemovedWrecks, "counter.wrecks"), KEY(TreatedInjuries, "counter.injuries"), KEY(RescuedLockedPersons, "counter.shears"),
         KEY(SentAwayGapers, "counter.gapers"), KEY(RescuedDrowningPerson, "counter.drownings"),
         KEY(RescueHelicopter, "counter.helicopters"), KEY(BombsDefused, "counter.bombs"), KEY(ArrestedTerrorists, "counter.terrorists"),
         KEY(MissingFoundByDog, "counter.missing"), KEY(AchievementPoints, "counter.achievement_points"),
         KEY(CreditsGained, "counter.cr_gained"), KEY(EmeraldsGained, "counter.em_gained"), KEY(ExperienceGained, "counter.exp_gained"),
         KEY(MissionPoints, "counter.mission_points"), KEY(OperationPoints, "counter.op_points"), KEY(DepotsBuilt, "counter.depots_built"),
         KEY(SuccessfulOperations, "counter.successful_operations"), KEY(FallowAccessed, "counter.fallow_accessed"),
         KEY(MedalsBronze, "counter.medals_bronze"), KEY(MedalsGold, "counter.medals_gold"), KEY(MedalsPlatin, "counter.medals_platin"),
         KEY(MedalsDiamond, "counter.medals_diamond"), KEY(MedalsSilver, "counter.medals_silver"),
         KEY(UnionOperationPoints, "counter.union_op_points"), KEY(UnitsUpgraded, "counter.units_upgraded"),
         KEY(MaxDecorationsPlaced, "counter.max_decorations_placed"), KEY(MaxLeagueOp, "counter.max_league_op"),
         KEY(LeagueOp, "player.league_op"), KEY(LeagueLevel, "counter.league_level"), KEY(PreviousLevel, "counter.prev_level"),
         KEY(PreviousRank, "counter.prev_rank"), KEY(PreviousSkipped, "counter.prev_skip"), KEY(PreviousOp, "counter.prev_op"),
         KEY(PreviousOverallRank, "counter.prev_overall_rank"), KEY(PreviousOverallTop, "counter.prev_overall_top"))
};

}  // namespace vantor::backend::playerstatus
