#pragma once

#include "game/Features/Leaderboards/Contexts/LeaderboardContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::leaderboards {

// The window around the four leaderboards: it switches between them.
class LeaderboardWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Leaderboards";

  explicit LeaderboardWindowContext(Ptr<LeaderboardContext> leaderboard = New<LeaderboardContext>(), bool enableSyndicate = false);

  Ptr<LeaderboardContext> Leaderboard;
  Property<bool> EnableSyndicate;  // the two boards of the syndicates are offered
  Property<int> WindowModeId;
  Property<bool> ShowsPlayerLadder, ShowsPlayerLeague, ShowsSyndicateLadder, ShowsSyndicateLeague;

  void Init();  // from now on LeaderboardEvent::Close closes it
  void Close(const Value& returnValue = {}) override;

  void OnLadderButtonClicked() { SetMode(LeaderboardWindowMode::PlayerLadder); }
  void OnLeagueButtonClicked() { SetMode(LeaderboardWindowMode::PlayerLeague); }
  void OnSyndicateLadderButtonClicked() { SetMode(LeaderboardWindowMode::SyndicateLadder); }
  void OnSyndicateLeagueButtonClicked() { SetMode(LeaderboardWindowMode::SyndicateLeague); }
  FIELDS(LeaderboardWindowContext, BASE(GameWindowContext), Leaderboard, EnableSyndicate, WindowModeId, ShowsPlayerLadder,
         ShowsPlayerLeague, ShowsSyndicateLadder, ShowsSyndicateLeague, OnLadderButtonClicked, OnLeagueButtonClicked,
         OnSyndicateLadderButtonClicked, OnSyndicateLeagueButtonClicked)

 private:
  void SetMode(LeaderboardWindowMode mode);
  void OnCloseWindow() { Close(); }
};

}  // namespace vantor::leaderboards
