#pragma once
#include "game/Core/Vectors.h"

namespace vantor::levelupinfo {

// Windows that open one after another.
ENUM(QueuedWindowEvent,
     Add,     // GameWindowContext
     Remove)  // string: the id of the window that closed itself

}  // namespace vantor::levelupinfo
