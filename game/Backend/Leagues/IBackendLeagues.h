#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/Settings/GameRegistrySettingsData.h"

namespace vantor::backend::leagues {

struct ServerLeagueSyndicate : Object {
  int IconId = 0;
  std::string Title;
  FIELDS(ServerLeagueSyndicate, KEY(IconId, "icon_id"), KEY(Title, "title"))
};

// A player's row.
struct ServerLeagueShowPlayerData : Object {
  int AchievementPoints = 0;
  int Experience = 0;
  std::optional<int> Id;
  std::string Language;
  int Level = 0;
  int Medals = 0;
  int OldRank = 0;
  int OperationPoints = 0;  // in this season
  int Operations = 0;
  int UnionOperationPoints = 0;
  std::string PlayerName;
  std::string PlayerFlag;
  std::optional<int> Rank;
  Ptr<ServerLeagueSyndicate> Syndicate;  // may be null
  FIELDS(ServerLeagueShowPlayerData, KEY(AchievementPoints, "ap"), KEY(Experience, "exp"), KEY(Id, "id"), KEY(Language, "lang"),
         KEY(Level, "lvl"), KEY(Medals, "medals"), KEY(OldRank, "rank_old"), KEY(OperationPoints, "op"), KEY(Operations, "ops"),
         KEY(UnionOperationPoints, "op_union"), KEY(PlayerName, "name"), KEY(PlayerFlag, "flag"), KEY(Rank, "rank"),
         KEY(Syndicate, "syndicate"))
};

struct ServerLeagueShowLeagueData : Object {
  int Id = 0;
  int Level = 0;
  int PlayersCount = 0;
  std::string NextReset;  // date and time in UTC
  FIELDS(ServerLeagueShowLeagueData, KEY(Id, "id"), KEY(Level, "level"), KEY(PlayersCount, "players_count"), KEY(NextReset, "next_reset"))
};

struct LeagueShowResponseData : Object {
  ServerLeagueShowLeagueData League;
  std::vector<Ptr<ServerLeagueShowPlayerData>> Players;
  FIELDS(LeagueShowResponseData, League, Players)
};

struct ServerLeagueOpsPlayerData : ServerLeagueShowPlayerData {
  int LeagueId = 0;
  int LeagueLevel = 0;
  int PrevOverallTop = 0;
  int PrevOverallRank = 0;
  int SeasonId = 0;
  FIELDS(ServerLeagueOpsPlayerData, BASE(ServerLeagueShowPlayerData), KEY(LeagueId, "league_id"), KEY(LeagueLevel, "league_level"),
         KEY(PrevOverallTop, "prev_overall_top"), KEY(PrevOverallRank, "prev_overall_rank"), KEY(SeasonId, "season_id"))
};

struct ServerLeagueOpsLeagueData : Object {
  std::string NextReset;
  int SeasonId = 0;
  FIELDS(ServerLeagueOpsLeagueData, KEY(NextReset, "next_reset"), KEY(SeasonId, "season_id"))
};

struct LeagueOpsResponseData : Object {
  ServerLeagueOpsLeagueData League;
  std::vector<Ptr<ServerLeagueOpsPlayerData>> Players;
  FIELDS(LeagueOpsResponseData, League, Players)
};

struct ServerLeagueSyndicatesLeagueData : Object {
  int Id = 0;
  int Level = 0;
  int SyndicatesCount = 0;
  std::string NextReset;
  int SeasonId = 0;
  FIELDS(ServerLeagueSyndicatesLeagueData, KEY(Id, "id"), KEY(Level, "level"), KEY(SyndicatesCount, "syndicates_count"),
         KEY(NextReset, "next_reset"), KEY(SeasonId, "season_id"))
};

// A syndicate's row.
struct ServerLeagueSyndicatesSyndicateData : Object {
  int Id = 0;
  std::string Title;
  int IconId = 0;
  int LeagueId = 0;
  int LeagueLevel = 0;
  int Level = 0;
  int OldRank = 0;
  int OperationPoints = 0;
  int Operations = 0;
  int Rank = 0;
  int Members = 0;
  int PreviousOverallRank = 0;
  int PreviousOverallTop = 0;
  int SeasonId = 0;
  FIELDS(ServerLeagueSyndicatesSyndicateData, KEY(Id, "id"), KEY(Title, "title"), KEY(IconId, "icon_id"), KEY(LeagueId, "league_id"),
         KEY(LeagueLevel, "league_level"), KEY(Level, "lvl"), KEY(OldRank, "rank_old"), KEY(OperationPoints, "op"), KEY(Operations, "ops"),
         KEY(Rank, "rank"), KEY(Members, "members"), KEY(PreviousOverallRank, "prev_overall_rank"),
         KEY(PreviousOverallTop, "prev_overall_top"), KEY(SeasonId, "season_id"))
};

// The ladder of all syndicates.
struct LeagueSyndicatesResponseData : Object {
  ServerLeagueSyndicatesLeagueData League;
  std::vector<Ptr<ServerLeagueSyndicatesSyndicateData>> Syndicates;
  FIELDS(LeagueSyndicatesResponseData, League, Syndicates)
};

// One league of syndicates.
struct LeagueShowSyndicatesResponseData : LeagueSyndicatesResponseData {};

struct LeagueLevelLeagueData : Object {
  int Id = 0;
  int PlayerCount = 0;
  FIELDS(LeagueLevelLeagueData, Id, KEY(PlayerCount, "players_count"))
};

struct ServerMissionLeagueItem : Object {
  int AchievementPoints = 0;
  int Experience = 0;
  int Id = 0;
  std::string Language;
  int LeagueId = 0;
  int Level = 0;
  int Medals = 0;
  int MissionPoints = 0;
  int Operations = 0;
  int OperationsUnion = 0;
  std::string PlayerName;
  int Rank = 0;
  FIELDS(ServerMissionLeagueItem, KEY(AchievementPoints, "ap"), KEY(Experience, "exp"), KEY(Id, "id"), KEY(Language, "lang"),
         KEY(LeagueId, "league_id"), KEY(Level, "lvl"), KEY(Medals, "medals"), KEY(MissionPoints, "mp"), KEY(Operations, "ops"),
         KEY(OperationsUnion, "op_union"), KEY(PlayerName, "name"), KEY(Rank, "rank"))
};

// How many ranks move down and up at a season's end, and the rewards by league level.
struct LeagueLevelUpDownData : Object {
  int LeagueLevelDownCount = 0;
  int LeagueLevelUpCount = 0;
  std::vector<settings::GameRegistrySettingsData::Level> Levels;  // entry 0 is league level 1
};

// Leagues and ladders. Rankings are shared between callers and must not be modified.
class IBackendLeagues : public Object {
 public:
  virtual void GetLeague(int leagueId, OnSuccess<Ptr<LeagueShowResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetSyndicateLeague(int leagueId, OnSuccess<Ptr<LeagueShowSyndicatesResponseData>> onSuccess, OnError onError) = 0;
  virtual void ClearCache() = 0;
  virtual void GetLeagueLevelUpDownData(OnSuccess<Ptr<LeagueLevelUpDownData>> onSuccess, OnError onError, bool useCache) = 0;
  virtual void GetLeaguesAtLevel(int leagueLevel, OnSuccess<std::vector<Ptr<LeagueLevelLeagueData>>> onSuccess, OnError onError) = 0;
  virtual void GetMissionLeague(const std::string& missionId, OnSuccess<std::vector<Ptr<ServerMissionLeagueItem>>> onSuccess,
                                OnError onError) = 0;
  virtual void GetPlayerLadder(OnSuccess<Ptr<LeagueOpsResponseData>> onSuccess, OnError onError) = 0;
  virtual void GetSyndicatesLadder(OnSuccess<Ptr<LeagueSyndicatesResponseData>> onSuccess, OnError onError) = 0;
  virtual void ResetLeague(OnSuccess<bool> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::leagues
