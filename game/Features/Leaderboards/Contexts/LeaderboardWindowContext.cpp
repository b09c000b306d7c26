#include "game/Features/Leaderboards/Contexts/LeaderboardWindowContext.h"

#include "game/Features/Leaderboards/Contexts/LeaderboardContext.h"
#include "game/Features/Leaderboards/Data/LeaderboardModes.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvent.h"

namespace vantor::leaderboards {

FIELDS_OF(LeaderboardWindowContext, BASE(GameWindowContext), Leaderboard, EnableSyndicate, WindowModeId, ShowsPlayerLadder,
          ShowsPlayerLeague, ShowsSyndicateLadder, ShowsSyndicateLeague, OnLadderButtonClicked, OnLeagueButtonClicked,
          OnSyndicateLadderButtonClicked, OnSyndicateLeagueButtonClicked)

LeaderboardWindowContext::LeaderboardWindowContext() : LeaderboardWindowContext(New<LeaderboardContext>(), false) {}
LeaderboardWindowContext::~LeaderboardWindowContext() = default;

LeaderboardWindowContext::LeaderboardWindowContext(Ptr<LeaderboardContext> leaderboard, bool enableSyndicate)
    : Leaderboard(std::move(leaderboard)), EnableSyndicate(enableSyndicate) {
  IsFullscreen = true;
  SetMode(LeaderboardWindowMode::PlayerLadder);
}

void LeaderboardWindowContext::Close(const Value& returnValue) {
  Leaderboard->UpdateDisabled = true;
  GameWindowContext::Close(returnValue);
  if (const auto events = GetEventManager()) events->FireImmediately(LeaderboardEvent::Close);
}

void LeaderboardWindowContext::OnLadderButtonClicked() { SetMode(LeaderboardWindowMode::PlayerLadder); }
void LeaderboardWindowContext::OnLeagueButtonClicked() { SetMode(LeaderboardWindowMode::PlayerLeague); }
void LeaderboardWindowContext::OnSyndicateLadderButtonClicked() { SetMode(LeaderboardWindowMode::SyndicateLadder); }
void LeaderboardWindowContext::OnSyndicateLeagueButtonClicked() { SetMode(LeaderboardWindowMode::SyndicateLeague); }

void LeaderboardWindowContext::SetMode(LeaderboardWindowMode mode) {
  WindowModeId = static_cast<int>(mode);
  ShowsPlayerLadder = mode == LeaderboardWindowMode::PlayerLadder;
  ShowsPlayerLeague = mode == LeaderboardWindowMode::PlayerLeague;
  ShowsSyndicateLadder = mode == LeaderboardWindowMode::SyndicateLadder;
  ShowsSyndicateLeague = mode == LeaderboardWindowMode::SyndicateLeague;
}

}  // namespace vantor::leaderboards
