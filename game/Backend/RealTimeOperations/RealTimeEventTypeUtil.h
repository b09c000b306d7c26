#pragma once
#include "game/Backend/RealTimeOperations/OperationTypes.h"

namespace vantor::backend::realtimeoperations {

struct RealTimeEventTypeUtil {
  // Whether the player's statistics list the type; some were added in later account versions.
  static bool IsShowable(RealTimeEventType type);
};

}  // namespace vantor::backend::realtimeoperations
