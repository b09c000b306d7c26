#pragma once

#include "game/Core/GameSystem.h"

namespace vantor::leaderboards {

// Tracks when the season ends, and notifies the screens when that changes.
class LeaderboardTimerSystem : public core::GameSystemSingleton<LeaderboardTimerSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  int64_t getRemainingSeasonTime() const;  // seconds; negative after the end, and 0 while the end is unknown
  FIELDS(LeaderboardTimerSystem, BASE(GameSystem))

 private:
  void OnLadderInitialized(const GameEvent& event);
  void OnOpen() { isUpdateEnabled = true; }
  void OnClose() { isUpdateEnabled = false; }

  bool isUpdateEnabled = false;           // the leaderboards are open
  bool isWaitingForPlayerLeague = false;  // the season is over, and the next one is not known yet
  std::optional<int64_t> resetTimestamp;
};

}  // namespace vantor::leaderboards
