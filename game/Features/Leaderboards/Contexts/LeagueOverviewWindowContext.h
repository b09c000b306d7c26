#pragma once

#include "engine/Binding/Collection.h"
#include "game/Features/Leaderboards/Contexts/LeagueLevelContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::leaderboards {

// Lets the player look through the levels of the leagues. The player's and the syndicate's overview differ only in their scenes.
class LeagueOverviewWindowContext : public GameWindowContext {
 public:
  static constexpr const char* PlayerWindowId = "LeagueOverview";
  static constexpr const char* SyndicateWindowId = "SyndicateLeagueOverview";

  LeagueOverviewWindowContext() = default;
  LeagueOverviewWindowContext(LeagueLevelContext::Rules rules, int selectedLevel);

  Collection<Ptr<LeagueLevelContext>> Levels;
  Ptr<LeagueLevelContext> Selected = New<LeagueLevelContext>();

  void OnSelectLeagueLevel(int level);
  FIELDS(LeagueOverviewWindowContext, BASE(GameWindowContext), Levels, Selected, OnSelectLeagueLevel)

 private:
  LeagueLevelContext::Rules leagueLevelUpDownData;
};

}  // namespace vantor::leaderboards
