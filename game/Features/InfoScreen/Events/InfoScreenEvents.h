#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"
#include "game/Features/InfoScreen/Data/ScreenType.h"

namespace vantor::infoscreen {

ENUM(InfoScreenEvent, OpenInfoScreen, CheckForRteInfoScreen, CheckForEmergencyInfoScreen, ResetCheat)

CARRIES(InfoScreenEvent::OpenInfoScreen, ScreenType)

}  // namespace vantor::infoscreen
