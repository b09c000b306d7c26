#pragma once
#include "game/Core/Vectors.h"

namespace vantor::infoscreen {

ENUM(InfoScreenEvent,
     OpenInfoScreen,  // ScreenType
     CheckForRteInfoScreen, CheckForEmergencyInfoScreen, ResetCheat)

}  // namespace vantor::infoscreen
