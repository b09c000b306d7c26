#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Features/Leaderboards/Data/Season.h"

namespace vantor::backend::leagues {
struct LeagueOpsResponseData;
}

namespace vantor::leaderboards {

// Knows the current season from the ladder, and looks out for the next one when it has ended.
class LeaderboardTimerSystem : public BackendSystemSingleton<LeaderboardTimerSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void OnRegularSystemUpdate(float seconds) override;
  const std::optional<Season>& GetSeason() const { return season; }  // unknown if the server refuses to tell it
  int64_t getRemainingSeasonTime() const;                            // seconds; negative after the end, and 0 while it is unknown
  FIELDS(LeaderboardTimerSystem, BASE(BackendSystem))

 private:
  void OnLadderInitialized(const GameEvent& event);
  void OnLadder(const Ptr<backend::leagues::LeagueOpsResponseData>& ladder);

  std::optional<Season> season;
  int pauses = 0;  // since the season ended; after each, the server is asked for the next one
};

}  // namespace vantor::leaderboards
