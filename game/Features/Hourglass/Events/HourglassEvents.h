#pragma once
#include "game/Core/Vectors.h"

namespace vantor::hourglass {

// The window that blocks the screen while the player has to wait for the server.
ENUM(HourglassEvents, OpenWindow, CloseWindow)

}  // namespace vantor::hourglass
