#pragma once
#include "game/Backend/Data/OperationTypes.h"

namespace vantor::backend::realtimeoperations {

struct RealTimeEventTypeUtil {
  // Whether the player's statistics list the type. Not every server offers the last ones, which therefore have to be won first.
  static bool IsShowable(RealTimeEventType type, int finishedCount = 0) {
    return type >= RealTimeEventType::PersonInjury && (type <= RealTimeEventType::Bankrobbery || finishedCount > 0);
  }
};

}  // namespace vantor::backend::realtimeoperations
