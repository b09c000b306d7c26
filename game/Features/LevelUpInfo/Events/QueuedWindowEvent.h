#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::levelupinfo {

class QueuedWindowContext;

// Windows that open one after another.
ENUM(QueuedWindowEvent, Add,
     Remove)  // optional: closed windows are detected anyway

CARRIES(QueuedWindowEvent::Add, Ptr<QueuedWindowContext>)

}  // namespace vantor::levelupinfo
