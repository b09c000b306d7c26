#pragma once
#include "engine/Scene/Time.h"
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Core/ServerTime.h"

namespace vantor::backend::leagues {

// Caches rankings for five minutes. The player's own row is updated with the client's points before a ranking is returned, so new points
// show at once.
class ServerLeagues : public ServerService<IBackendLeagues> {
 public:
  using ServerService::ServerService;

  void GetLeague(int leagueId, OnSuccess<Ptr<LeagueShowResponseData>> onSuccess, OnError onError) override;
  void GetSyndicateLeague(int leagueId, OnSuccess<Ptr<LeagueShowSyndicatesResponseData>> onSuccess, OnError onError) override;
  void ClearCache() override;  // clears the leagues but not the ladders
  void GetLeagueLevelUpDownData(OnSuccess<Ptr<LeagueLevelUpDownData>> onSuccess, OnError onError, bool useCache) override;
  void GetLeaguesAtLevel(int leagueLevel, OnSuccess<std::vector<Ptr<LeagueLevelLeagueData>>> onSuccess, OnError onError) override;
  void GetMissionLeague(const std::string& missionId, OnSuccess<std::vector<Ptr<ServerMissionLeagueItem>>> onSuccess,
                        OnError onError) override;
  void GetPlayerLadder(OnSuccess<Ptr<LeagueOpsResponseData>> onSuccess, OnError onError) override;
  void GetSyndicatesLadder(OnSuccess<Ptr<LeagueSyndicatesResponseData>> onSuccess, OnError onError) override;
  void ResetLeague(OnSuccess<bool> onSuccess, OnError onError) override;

 private:
  template <class T>
  struct ResponseCache {
    Ptr<T> Response;
    FormFields Fields;    // of the request: each league has a table of its own
    double StoredAt = 0;  // in real time

    // A ranking ends with its season.
    bool IsValid() const {
      if (!Response || Time::RealNow() - StoredAt >= 300) return false;
      const auto end = ServerTimeSystem::UnixTimestampFromServerSyndicateString(Response->League.NextReset);
      return end == 0 || end > ServerTime::UnixTimestamp();
    }
  };

  // Answers from the cache or asks the server; update corrects the ranking before each answer.
  template <class T>
  void GetRanking(ResponseCache<T>& cache, const std::string& endpoint, const FormFields& fields,
                  std::function<void(T& ranking, bool isCached)> update, OnSuccess<Ptr<T>> onSuccess, OnError onError);
  template <class Row>
  void UpdateOwnPlayer(std::vector<Ptr<Row>>& rows, bool addIfMissing);

  ResponseCache<LeagueShowResponseData> playerLeague;
  ResponseCache<LeagueShowSyndicatesResponseData> syndicateLeague;
  ResponseCache<LeagueOpsResponseData> playerLadder;
  ResponseCache<LeagueSyndicatesResponseData> syndicateLadder;
  std::optional<settings::GameRegistrySettingsData::LeagueData> rules;
};

}  // namespace vantor::backend::leagues
