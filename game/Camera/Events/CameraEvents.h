#pragma once
#include "game/Core/Vectors.h"

namespace vantor::camera {

// A window that covers the whole screen opened or closed: the scene behind it need not be drawn.
ENUM(FullScreenUiCameraEvent, Enable, Disable)

ENUM(ResetHqCameraPositionEvent, Reset)

}  // namespace vantor::camera
