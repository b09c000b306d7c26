#pragma once
#include <set>

#include "game/Backend/Data/OperationTypes.h"
#include "game/Core/PerGame.h"

namespace vantor::backend::realtimeoperations {

struct RealTimeEventTypeUtil {
  static inline PerGame<std::set<RealTimeEventType>> Offered;  // by the server's operations, once these are loaded

  // Whether the player's statistics list the type. Not every server offers the last ones.
  static bool IsShowable(RealTimeEventType type, int finishedCount = 0) {
    return type >= RealTimeEventType::PersonInjury &&
           (type <= RealTimeEventType::Bankrobbery || Offered.contains(type) || finishedCount > 0);
  }
};

}  // namespace vantor::backend::realtimeoperations
