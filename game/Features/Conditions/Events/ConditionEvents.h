#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::conditions {

ENUM(ConditionEvent, Fulfilled, NotFulfilled, ProgressChanged)

CARRIES(ConditionEvent::Fulfilled, int)
CARRIES(ConditionEvent::NotFulfilled, int)
CARRIES(ConditionEvent::ProgressChanged, int)

}  // namespace vantor::conditions
