#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

// Why a unit speaks: it was selected, or got an order.
ENUM(VoiceFeedbackType, SELECTION, FEEDBACK)

}  // namespace vantor::realtimeoperations
