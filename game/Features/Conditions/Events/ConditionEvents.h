#pragma once
#include "game/Core/Vectors.h"

namespace vantor::conditions {

// The data is always the condition's entity id (int).
ENUM(ConditionEvent, Fulfilled, NotFulfilled, ProgressChanged)

}  // namespace vantor::conditions
