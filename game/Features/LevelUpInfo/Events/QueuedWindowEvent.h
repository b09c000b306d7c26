#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::levelupinfo {

class QueuedWindowContext;

// Windows that open one after another.
ENUM(QueuedWindowEvent, Add,
     Remove)  // a closed window is noticed without it

CARRIES(QueuedWindowEvent::Add, Ptr<QueuedWindowContext>)

}  // namespace vantor::levelupinfo
