#pragma once
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/Mock/MockService.h"

namespace vantor::backend::mock {

struct NeighbourData;

// One league, of the player and all neighbours. A season lasts from Monday to Monday; the first and last ranks then change their level.
class MockLeagues : public MockService {
 public:
  using MockService::MockService;

  static constexpr int LeagueId = 1;

  void AddOperationPoints(int points);  // the first points enter the player into the season
  int GetLevel() const { return std::max(GetCounters().LeagueLevel, GetData().NextLeagueLevel); }
  int GetPoints(const NeighbourData& player, int64_t time) const;

  // Adds their last rank, and the points of their seasons.
  void DescribeSeasons(const NeighbourData& player, playerstatus::CountersResponseData& counters) const;
  void DescribeOwnSyndicate(syndicate::SyndicateDetailsResponseData& details) const;  // adds its league and the player's last season

  void AddEndpoints() override;
  void Reset() override;
  void FinishTimers() override;

 private:
  using SyndicateRows = std::vector<Ptr<leagues::ServerLeagueSyndicatesSyndicateData>>;

  Ptr<Object> GetLeague(const MockRequest& request);
  Ptr<Object> GetLadder(const MockRequest& request);
  std::vector<leagues::LeagueLevelLeagueData> GetLeaguesAtLevel(const MockRequest& request);
  std::vector<leagues::ServerMissionLeagueItem> GetMissionLeague(const MockRequest& request);
  std::string ResetLeague(const MockRequest& request);

  template <class Row>
  std::vector<Ptr<Row>> GetPlayers() const;                   // best first
  void Name(leagues::ServerLeagueShowPlayerData& row) const;  // adds name, flag and syndicate
  Ptr<leagues::LeagueSyndicatesResponseData> GetSyndicates(int64_t time) const;
  Ptr<leagues::ServerLeagueSyndicatesSyndicateData> FindOwnSyndicate(const SyndicateRows& rows) const;  // null without one
  int GetSyndicateLevel() const { return std::max(server->State.Syndicate.Syndicate.LeagueLevel, 1); }
  int GetRank(int points, int64_t time) const;  // among the neighbours
  void EndSeason();
  void EndSyndicateSeason();

  MockSeasonData& GetData() const { return server->State.Season; }
  playerstatus::CountersResponseData& GetCounters() const { return server->State.PlayerStatus.Counters; }
};

}  // namespace vantor::backend::mock
