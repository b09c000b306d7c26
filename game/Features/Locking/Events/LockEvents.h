#pragma once
#include "game/Core/Vectors.h"

namespace vantor::locking {

// The data is always the locked entity's id (int).
ENUM(LockEvent, Locked, Unlocked, LockConditionsUpdated)

}  // namespace vantor::locking
