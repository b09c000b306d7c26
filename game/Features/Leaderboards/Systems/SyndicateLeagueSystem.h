#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"

namespace vantor::leaderboards {

// Loads the league in which the player's syndicate competes this season, and loads it again after each operation.
class SyndicateLeagueSystem : public BackendSystemSingleton<SyndicateLeagueSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  Ptr<SyndicateLeagueInitializedData> GetLeagueInitializedData() const;
  FIELDS(SyndicateLeagueSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnUpdateLeague();
  void OnRules(const Ptr<backend::leagues::LeagueLevelUpDownData>& rules);
  void OnLeague(const Ptr<backend::leagues::LeagueShowSyndicatesResponseData>& league);
  void OnGetLeagueError();
  void ReportNoData();

  bool wasLoaded = false;  // operations before the first load, such as the tutorial's, reload nothing
  Ptr<backend::leagues::LeagueLevelUpDownData> leagueLevelUpDownData;
  Ptr<backend::leagues::LeagueShowSyndicatesResponseData> leagueSyndicatesResponseData;
};

}  // namespace vantor::leaderboards
