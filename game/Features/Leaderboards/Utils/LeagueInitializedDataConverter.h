#pragma once

#include "game/Features/Leaderboards/Data/LeagueData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"

namespace vantor::leaderboards {

// Sums up a loaded league from the player's or the syndicate's point of view.
struct LeagueInitializedDataConverter {
  static LeagueResetData ToLeagueResetData(const PlayerLeagueInitializedData& data);
  static LeagueResetData ToLeagueResetData(const SyndicateLeagueInitializedData& data);
};

}  // namespace vantor::leaderboards
