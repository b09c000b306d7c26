#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::backend::dailyscore {
struct DayScoreData;
}

namespace vantor::dailyscore {

ENUM(DailyScoreEvent, DailyScoreAppStartCheck, DailyScoreAppStartChecked, AddDayScore, ScoresAdded, ClaimDayReward, SaveCurrentDay)

CARRIES(DailyScoreEvent::AddDayScore, Ptr<backend::dailyscore::DayScoreData>)
CARRIES(DailyScoreEvent::ScoresAdded, int)     // how many
CARRIES(DailyScoreEvent::ClaimDayReward, int)  // the day

}  // namespace vantor::dailyscore
