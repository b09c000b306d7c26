#pragma once

#include "engine/Core/FieldsInSource.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::leaderboards {

class LeaderboardContext;
enum class LeaderboardWindowMode : int;

// The window around the four leaderboards: it switches between them.
class LeaderboardWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Leaderboards";

  LeaderboardWindowContext();
  LeaderboardWindowContext(Ptr<LeaderboardContext> leaderboard, bool enableSyndicate);
  ~LeaderboardWindowContext() override;

  Ptr<LeaderboardContext> Leaderboard;
  Property<bool> EnableSyndicate;  // the two boards of the syndicates are offered
  Property<int> WindowModeId;
  Property<bool> ShowsPlayerLadder, ShowsPlayerLeague, ShowsSyndicateLadder, ShowsSyndicateLeague;

  void Close(const Value& returnValue = {}) override;

  void OnLadderButtonClicked();
  void OnLeagueButtonClicked();
  void OnSyndicateLadderButtonClicked();
  void OnSyndicateLeagueButtonClicked();
  FIELDS_IN_SOURCE(LeaderboardWindowContext)

 private:
  void SetMode(LeaderboardWindowMode mode);
};

}  // namespace vantor::leaderboards
