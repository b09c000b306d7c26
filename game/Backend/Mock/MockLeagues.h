#pragma once
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/Mock/MockService.h"

namespace vantor::backend::mock {

struct NeighbourData;

// One league of all whom the player knows of. A season lasts from Monday to Monday; who ends it far up or down changes the level.
class MockLeagues : public MockService {
 public:
  using MockService::MockService;

  static constexpr int LeagueId = 1;

  void AddOperationPoints(int points);  // whoever has some takes part in the season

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
  std::vector<Ptr<Row>> GetPlayers() const;  // the best first
  Ptr<leagues::LeagueSyndicatesResponseData> GetSyndicates(int64_t time) const;
  Ptr<leagues::ServerLeagueSyndicatesSyndicateData> FindOwnSyndicate(const SyndicateRows& rows) const;  // null without one
  int GetSyndicateLevel() const { return std::max(server->State.Syndicate.Syndicate.LeagueLevel, 1); }
  int GetPoints(const NeighbourData& player, int64_t time) const;
  int GetRank(int64_t time) const;
  void EndSeason();
  void EndSyndicateSeason();

  MockSeasonData& GetData() const { return server->State.Season; }
  playerstatus::CountersResponseData& GetCounters() const { return server->State.PlayerStatus.Counters; }
};

}  // namespace vantor::backend::mock
