#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

// What the player chose in an operation's briefing. The data is the event's entity id (int), except for Back, which has none.
ENUM(LoadingSelectEventEvent, Start, Back, FalseAlarm,
     ConfirmFalseAlarm)  // it is paid

}  // namespace vantor::realtimeoperations
