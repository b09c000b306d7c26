#pragma once
#include "game/Core/Vectors.h"

namespace vantor::leaderboards {

ENUM(PlayerLadderEvent, Init,
     Initialized,  // PlayerLadderInitializedData
     Request)      // PlayerLadderMode

ENUM(SyndicateLadderEvent, Init,
     Initialized,  // SyndicateLadderInitializedData
     Request)      // PlayerLadderMode

ENUM(PlayerLeagueEvent, Init,
     Initialized,  // PlayerLeagueInitializedData or none
     OnGetHqData)  // PlayerLeagueHqLevelData

ENUM(PlayerLeagueResetEvent, Init, Initialized, CheckIfNewSeason,
     CheckIfInLeague,  // int: the league's level, 0 outside of all
     ResetLeagueNow, ForceOpenResetWindows)

ENUM(SyndicateLeagueEvent, Init,
     Initialized,  // SyndicateLeagueInitializedData or none
     UpdateLeague)

ENUM(SyndicateLeagueResetEvent, Init, Initialized,
     CheckIfNewSeason)  // SyndicateLeague

}  // namespace vantor::leaderboards
