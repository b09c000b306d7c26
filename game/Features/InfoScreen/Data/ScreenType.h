#pragma once
#include "game/Core/Vectors.h"

namespace vantor::infoscreen {

// When an info screen appears: at the start, after an operation, or in an emergency.
ENUM(ScreenType, None, Start, Rte, Emergency)

}  // namespace vantor::infoscreen
