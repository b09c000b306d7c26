#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::leaderboards {

ENUM(LeaderboardEvent, Open, Close)

ENUM(LeaderboardTimerEvent, Update, SeasonBegan)  // the latter during play

CARRIES(LeaderboardTimerEvent::Update, int64_t)  // server time in seconds at which the season ends

}  // namespace vantor::leaderboards
