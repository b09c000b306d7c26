#pragma once

#include "engine/Binding/Collection.h"
#include "engine/Core/FieldsInSource.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::backend::leagues {
struct LeagueLevelUpDownData;
}

namespace vantor::leaderboards {

class LeagueLevelContext;

// Lets the player look through the levels of the leagues. The player's and the syndicate's overview differ only in their scenes.
class LeagueOverviewWindowContext : public GameWindowContext {
 public:
  using Rules = Ptr<backend::leagues::LeagueLevelUpDownData>;

  static constexpr const char* PlayerWindowId = "LeagueOverview";
  static constexpr const char* SyndicateWindowId = "SyndicateLeagueOverview";

  LeagueOverviewWindowContext();
  LeagueOverviewWindowContext(Rules rules, int selectedLevel);
  ~LeagueOverviewWindowContext() override;

  Collection<Ptr<LeagueLevelContext>> Levels;
  Ptr<LeagueLevelContext> Selected;

  void OnSelectLeagueLevel(int level);
  FIELDS_IN_SOURCE(LeagueOverviewWindowContext)

 private:
  Rules leagueLevelUpDownData;
};

}  // namespace vantor::leaderboards
