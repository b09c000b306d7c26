#pragma once
#include "game/Core/Vectors.h"

namespace vantor::leaderboards {

ENUM(LeaderboardWindowMode, PlayerLeague, PlayerLadder, SyndicateLeague, SyndicateLadder)

// Which players a ladder shows.
ENUM(PlayerLadderMode, None, Global, Region, Friends)

}  // namespace vantor::leaderboards
