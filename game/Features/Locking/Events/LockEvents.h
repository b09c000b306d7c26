#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::locking {

ENUM(LockEvent, Locked, Unlocked, LockConditionsUpdated)

CARRIES(LockEvent::Locked, int)
CARRIES(LockEvent::Unlocked, int)
CARRIES(LockEvent::LockConditionsUpdated, int)

}  // namespace vantor::locking
