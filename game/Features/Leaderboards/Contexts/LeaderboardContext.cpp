#include "game/Features/Leaderboards/Contexts/LeaderboardContext.h"

#include "game/Features/Leaderboards/Contexts/LadderContexts.h"
#include "game/Features/Leaderboards/Contexts/LeagueContexts.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"

namespace vantor::leaderboards {

LeaderboardContext::LeaderboardContext()
    : PlayerLadderContext(AddSubContext<leaderboards::PlayerLadderContext>()),
      PlayerLeagueContext(AddSubContext<leaderboards::PlayerLeagueContext>()),
      SyndicateLadderContext(AddSubContext<leaderboards::SyndicateLadderContext>()),
      SyndicateLeagueContext(AddSubContext<leaderboards::SyndicateLeagueContext>()) {
  UpdateDisabled = true;
}

LeaderboardContext::~LeaderboardContext() = default;

FIELDS_OF(LeaderboardContext, BASE(GameContext), PlayerLadderContext, PlayerLeagueContext, SyndicateLadderContext, SyndicateLeagueContext)

void LeaderboardContext::SetEventListeners() {
  Listen(LeaderboardEvent::Open, &LeaderboardContext::OnOpen);
  Listen(PlayerLeagueResetEvent::CheckIfInLeague, &LeaderboardContext::OnLeagueChanged);
}

// A season has ended while the player reads its tables.
void LeaderboardContext::OnLeagueChanged() {
  if (!UpdateDisabled) OnOpen();
}

void LeaderboardContext::OnOpen() {
  UpdateDisabled = false;
  PlayerLadderContext->SetMode(PlayerLadderMode::Global);
  SyndicateLadderContext->SetMode(PlayerLadderMode::Global);

  EventManager->FireImmediately(PlayerLadderEvent::Init);
  EventManager->FireImmediately(PlayerLeagueEvent::Init);
  EventManager->FireImmediately(SyndicateLadderEvent::Init);
  EventManager->FireImmediately(SyndicateLeagueEvent::Init);
}

}  // namespace vantor::leaderboards
