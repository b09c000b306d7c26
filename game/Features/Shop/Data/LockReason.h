#pragma once
#include "game/Core/Vectors.h"

namespace vantor::shop {

// Why an item can't be bought.
ENUM(LockReason, None, HqLevel, PlayerLevel, TooMuchCredits, ObjectiveCount)

}  // namespace vantor::shop
