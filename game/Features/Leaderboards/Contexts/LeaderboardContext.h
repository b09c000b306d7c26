#pragma once

#include "game/Features/Leaderboards/Contexts/LadderContexts.h"
#include "game/Features/Leaderboards/Contexts/LeagueContexts.h"

namespace vantor::leaderboards {

// The four leaderboards. They are not updated while their window is closed.
class LeaderboardContext : public GameContext {
 public:
  LeaderboardContext() { UpdateDisabled = true; }

  Ptr<leaderboards::PlayerLadderContext> PlayerLadderContext = AddSubContext<leaderboards::PlayerLadderContext>();
  Ptr<leaderboards::PlayerLeagueContext> PlayerLeagueContext = AddSubContext<leaderboards::PlayerLeagueContext>();
  Ptr<leaderboards::SyndicateLadderContext> SyndicateLadderContext = AddSubContext<leaderboards::SyndicateLadderContext>();
  Ptr<leaderboards::SyndicateLeagueContext> SyndicateLeagueContext = AddSubContext<leaderboards::SyndicateLeagueContext>();

  FIELDS(LeaderboardContext, BASE(GameContext), PlayerLadderContext, PlayerLeagueContext, SyndicateLadderContext, SyndicateLeagueContext)

 private:
  void SetEventListeners() override;
  void OnOpen();
};

}  // namespace vantor::leaderboards
