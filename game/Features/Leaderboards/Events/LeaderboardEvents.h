#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"
#include "game/Features/Leaderboards/Data/LeaderboardModes.h"

namespace vantor::backend::syndicate {
struct SyndicateLeague;
}

namespace vantor::leaderboards {

struct PlayerLadderInitializedData;
struct PlayerLeagueHqLevelData;
struct PlayerLeagueInitializedData;
struct SyndicateLadderInitializedData;
struct SyndicateLeagueInitializedData;

ENUM(PlayerLadderEvent, Init, Initialized, Request)

ENUM(SyndicateLadderEvent, Init, Initialized, Request)

ENUM(PlayerLeagueEvent, Init, Initialized, OnGetHqData)

ENUM(PlayerLeagueResetEvent, Init, Initialized, CheckIfNewSeason, CheckIfInLeague, ResetLeagueNow, ForceOpenResetWindows)

ENUM(SyndicateLeagueEvent, Init, Initialized, UpdateLeague)

ENUM(SyndicateLeagueResetEvent, Init, Initialized, CheckIfNewSeason)

CARRIES(PlayerLadderEvent::Initialized, std::optional<Ptr<PlayerLadderInitializedData>>)
CARRIES(PlayerLadderEvent::Request, PlayerLadderMode)

CARRIES(SyndicateLadderEvent::Initialized, std::optional<Ptr<SyndicateLadderInitializedData>>)
CARRIES(SyndicateLadderEvent::Request, PlayerLadderMode)

CARRIES(PlayerLeagueEvent::Initialized, Ptr<PlayerLeagueInitializedData>)
CARRIES(PlayerLeagueEvent::OnGetHqData, Ptr<PlayerLeagueHqLevelData>)

CARRIES(PlayerLeagueResetEvent::CheckIfInLeague, int)  // the league's level, or 0 if in no league

CARRIES(SyndicateLeagueEvent::Initialized, std::optional<Ptr<SyndicateLeagueInitializedData>>)

CARRIES(SyndicateLeagueResetEvent::CheckIfNewSeason, Ptr<backend::syndicate::SyndicateLeague>)

}  // namespace vantor::leaderboards
