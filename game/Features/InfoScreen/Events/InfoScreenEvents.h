#pragma once
#include "game/Features/InfoScreen/Data/ScreenType.h"
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::infoscreen {

ENUM(InfoScreenEvent,
     OpenInfoScreen,
     CheckForRteInfoScreen, CheckForEmergencyInfoScreen, ResetCheat)

CARRIES(InfoScreenEvent::OpenInfoScreen, ScreenType)

}  // namespace vantor::infoscreen
