#pragma once

#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::leaderboards {

class PlayerLadderContext;
class PlayerLeagueContext;
class SyndicateLadderContext;
class SyndicateLeagueContext;

// The four leaderboards. They are not updated while their window is closed.
class LeaderboardContext : public GameContext {
 public:
  LeaderboardContext();
  ~LeaderboardContext() override;

  Ptr<leaderboards::PlayerLadderContext> PlayerLadderContext;
  Ptr<leaderboards::PlayerLeagueContext> PlayerLeagueContext;
  Ptr<leaderboards::SyndicateLadderContext> SyndicateLadderContext;
  Ptr<leaderboards::SyndicateLeagueContext> SyndicateLeagueContext;
  FIELDS_IN_SOURCE(LeaderboardContext)

 private:
  void SetEventListeners() override;
  void OnOpen();
  void OnLeagueChanged();
};

}  // namespace vantor::leaderboards
