#pragma once
#include "game/Backend/RealTimeOperations/OperationTypes.h"

namespace vantor::backend::realtimeoperations {

struct RealTimeEventTypeUtil {
  // Whether the player's statistics list the type: some came with later versions of the account.
  static bool IsShowable(RealTimeEventType type);
};

}  // namespace vantor::backend::realtimeoperations
