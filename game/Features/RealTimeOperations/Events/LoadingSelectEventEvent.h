#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

// What the player chose in an operation's briefing.
ENUM(LoadingSelectEventEvent, Start, Back, FalseAlarm,
     ConfirmFalseAlarm)  // the false alarm has been paid for

CARRIES(LoadingSelectEventEvent::Start, int)
CARRIES(LoadingSelectEventEvent::FalseAlarm, int)
CARRIES(LoadingSelectEventEvent::ConfirmFalseAlarm, int)

}  // namespace vantor::realtimeoperations
