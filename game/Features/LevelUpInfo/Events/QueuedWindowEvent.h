#pragma once
#include "game/Core/Vectors.h"

namespace vantor::levelupinfo {

// Windows that open one after another.
ENUM(QueuedWindowEvent,
     Add,     // QueuedWindowContext
     Remove)  // a closed window is noticed without it

}  // namespace vantor::levelupinfo
