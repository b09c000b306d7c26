#pragma once
#include "game/Core/Vectors.h"

namespace vantor::dailyscore {

ENUM(DailyScoreEvent, DailyScoreAppStartCheck, DailyScoreAppStartChecked,
     AddDayScore,  // DayScoreData
     ScoresAdded,
     ClaimDayReward,  // int: the day
     SaveCurrentDay)

}  // namespace vantor::dailyscore
