#pragma once

#include "game/Features/Leaderboards/Contexts/CommonContentContext.h"
#include "game/Features/Leaderboards/Data/LeaderboardModes.h"

namespace vantor::leaderboards {

// The season's ranking of all players or all syndicates, with its filters.
class LadderContext : public CommonContentContext {
 public:
  Property<int> LadderModeId{static_cast<int>(PlayerLadderMode::Global)};
  Property<std::string> PlayerRegion;
  Property<bool> FilterButtonsEnabled;  // once there is a ladder to filter
  Property<bool> IsLost;                // there is none, since the server refused it
  Property<bool> IsEmpty;               // nobody has any points yet
  Property<bool> GlobalFilterButton{true}, RegionFilterButton, FriendsFilterButton;

  void SetMode(PlayerLadderMode mode);  // asks for the list unless it is the one shown
  void OnGlobalFilter() { SetMode(PlayerLadderMode::Global); }
  void OnRegionFilter() { SetMode(PlayerLadderMode::Region); }
  void OnFriendsFilter() { SetMode(PlayerLadderMode::Friends); }
  FIELDS(LadderContext, BASE(CommonContentContext), LadderModeId, PlayerRegion, FilterButtonsEnabled, IsLost, IsEmpty, GlobalFilterButton,
         RegionFilterButton, FriendsFilterButton, OnGlobalFilter, OnRegionFilter, OnFriendsFilter)

 protected:
  explicit LadderContext(EventWith<PlayerLadderMode> requestEvent);
  void Show(const Rows& rows, int hqLevel);
  void OnRefused() { IsLost = !FilterButtonsEnabled; }

 private:
  EventWith<PlayerLadderMode> requestEvent;
};

class PlayerLadderContext : public LadderContext {
 public:
  PlayerLadderContext();
  FIELDS(PlayerLadderContext, BASE(LadderContext))

 private:
  void SetEventListeners() override;
  void OnLadderInitialized(const GameEvent& event);
};

class SyndicateLadderContext : public LadderContext {
 public:
  SyndicateLadderContext();
  FIELDS(SyndicateLadderContext, BASE(LadderContext))

 private:
  void SetEventListeners() override;
  void OnLadderInitialized(const GameEvent& event);
};

}  // namespace vantor::leaderboards
