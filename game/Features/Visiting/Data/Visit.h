#pragma once
#include "game/Core/EventData.h"
#include "game/Core/PerGame.h"

namespace vantor::visiting {

struct Visit {
  // Whether another player's HQ is on the map, so that the player can only look. It changes right before VisitPlayerEvent tells of it.
  static inline PerGame<bool> IsOn;
  // On the way there or home: the event that must be answered next. The player must not wait for it in vain.
  static inline PerGame<EnumValue> Stage;
};

}  // namespace vantor::visiting
