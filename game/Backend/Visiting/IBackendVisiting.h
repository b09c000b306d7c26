#pragma once
#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/Callbacks.h"
#include "game/Backend/Constructions/ServerConstruction.h"
#include "game/Features/Player/Data/Counter.h"

namespace vantor::backend::visiting {

struct HqVisitPlayerAccountData : Object {
  int Level = 0;
  int Exp = 0;
  FIELDS(HqVisitPlayerAccountData, KEY(Level, "lvl"), KEY(Exp, "exp"))
};

struct HqVisitPlayerRegistryData : Object {
  std::string Flag;
  FIELDS(HqVisitPlayerRegistryData, Flag)
};

struct HqVisitLeagueData : Object {
  int LeagueId = 0;
  int LeagueLevel = 0;
  std::string LeagueName;
  int OperationPoints = 0;  // in the current season
  FIELDS(HqVisitLeagueData, KEY(LeagueId, "id"), KEY(LeagueLevel, "level"), KEY(LeagueName, "display_name"), KEY(OperationPoints, "op"))
};

struct HqVisitSyndicateData : Object {
  int IconId = 0;
  std::string Title;
  int PrevOverallTop = 0;
  int PrevOverallRank = 0;
  int SeasonId = 0;
  int PreviousSkipped = 0;
  FIELDS(HqVisitSyndicateData, KEY(IconId, "icon_id"), KEY(Title, "title"), KEY(PrevOverallTop, "prev_overall_top"),
         KEY(PrevOverallRank, "prev_overall_rank"), KEY(SeasonId, "season_id"), KEY(PreviousSkipped, "prev_skip"))
};

struct HqVisitPlayerCountersData : Object {
  int ArrestedCriminals = 0;
  int ExtinguishedFires = 0;
  int TreatedInjuries = 0;
  int CraneSalvages = 0;
  int RescueEvacuations = 0;
  int RepairedDefects = 0;
  int RemovedWrecks = 0;
  int RescuedLockedPersons = 0;
  int SentAwayGapers = 0;
  int RescuedDrowningPerson = 0;
  int RescueHelicopter = 0;
  int BombsDefused = 0;
  int ArrestedTerrorists = 0;
  int MissingFoundByDog = 0;
  int AchievementPoints = 0;
  int CreditsGained = 0;
  int DepotsBuilt = 0;
  int EmeraldsGained = 0;
  int ExperienceGained = 0;
  int FallowAccessed = 0;
  int LeagueLevel = 0;
  int MedalsBronze = 0;
  int MedalsSilver = 0;
  int MedalsGold = 0;
  int MedalsPlatin = 0;
  int MedalsDiamond = 0;
  int MissionPoints = 0;
  int OperationPoints = 0;
  int SuccessfulOperations = 0;
  int UnionOperationPoints = 0;
  int UnitsUpgraded = 0;
  int MaxLeagueOp = 0;
  int PreviousOverallTop = 0;
  int PreviousOverallRank = 0;
  int PreviousSkipped = 0;

  // By the same keys as the player's own counters, such as "counter.burns".
  std::map<std::string, int> ToDictionary() const;

  FIELDS(HqVisitPlayerCountersData, KEY(ArrestedCriminals, "criminals"), KEY(ExtinguishedFires, "burns"), KEY(TreatedInjuries, "injuries"),
         KEY(CraneSalvages, "salvages"), KEY(RescueEvacuations, "evacuations"), KEY(RepairedDefects, "defects"),
         KEY(RemovedWrecks, "wrecks"), KEY(RescuedLockedPersons, "shears"), KEY(SentAwayGapers, "gapers"),
         KEY(RescuedDrowningPerson, "drownings"), KEY(RescueHelicopter, "helicopters"), KEY(BombsDefused, "bombs"),
         KEY(ArrestedTerrorists, "terrorists"), KEY(MissingFoundByDog, "missing"), KEY(AchievementPoints, "achievement_points"),
         KEY(CreditsGained, "cr_gained"), KEY(DepotsBuilt, "depots_built"), KEY(EmeraldsGained, "em_gained"),
         KEY(ExperienceGained, "exp_gained"), KEY(FallowAccessed, "fallow_accessed"), KEY(LeagueLevel, "league_level"),
         KEY(MedalsBronze, "medals_bronze"), KEY(MedalsSilver, "medals_silver"), KEY(MedalsGold, "medals_gold"),
         KEY(MedalsPlatin, "medals_platin"), KEY(MedalsDiamond, "medals_diamond"), KEY(MissionPoints, "mission_points"),
         KEY(OperationPoints, "op_points"), KEY(SuccessfulOperations, "successful_operations"),
         KEY(UnionOperationPoints, "union_op_points"), KEY(UnitsUpgraded, "units_upgraded"), KEY(MaxLeagueOp, "max_league_op"),
         KEY(PreviousOverallTop, "prev_overall_top"), KEY(PreviousOverallRank, "prev_overall_rank"), KEY(PreviousSkipped, "prev_skip"))
};

struct HqVisitPlayerData : Object {
  HqVisitPlayerAccountData Account;
  std::vector<achievements::UserAchievementResponseData> Achievements;
  HqVisitPlayerCountersData Counters;
  HqVisitPlayerRegistryData Registry;
  Ptr<HqVisitSyndicateData> Syndicate;  // may be null
  HqVisitLeagueData League;
  std::string ScreenName;
  FIELDS(HqVisitPlayerData, Account, Achievements, Counters, Registry, Syndicate, League, KEY(ScreenName, "screen_name"))
};

struct HqVisitResponseData : Object {
  std::vector<constructions::HQItemData> Items;
  HqVisitPlayerData Player;

  int GetHqLevel() const;  // 0 without an HQ
  FIELDS(HqVisitResponseData, Items, Player)
};

struct PlayerCountersResponseData : Object {
  std::map<player::Counter, int> Counters;
};

// Another player's HQ and profile.
class IBackendVisiting : public Object {
 public:
  virtual void GetPlayerCounters(int playerId, OnSuccess<Ptr<PlayerCountersResponseData>> onSuccess, OnError onError) = 0;
  virtual void VisitPlayer(int playerId, OnSuccess<Ptr<HqVisitResponseData>> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::visiting
