#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"

namespace vantor::leaderboards {

// Loads the league in which the player competes this season, together with the leagues' rules.
class PlayerLeagueSystem : public BackendSystemSingleton<PlayerLeagueSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  Ptr<PlayerLeagueInitializedData> GetLeagueInitializedData() const;
  FIELDS(PlayerLeagueSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnRules(const Ptr<backend::leagues::LeagueLevelUpDownData>& rules);
  void OnLeague(const Ptr<backend::leagues::LeagueShowResponseData>& league);
  void OnGetLeagueError();

  Ptr<backend::leagues::LeagueLevelUpDownData> leagueLevelUpDownData;
  Ptr<backend::leagues::LeagueShowResponseData> leagueShowResponseData;
};

}  // namespace vantor::leaderboards
