#pragma once
#include "game/Core/PerGame.h"

namespace vantor::visiting {

// Whether another player's HQ is on the map, so that the player can only look. It changes right before VisitPlayerEvent tells of it.
struct Visit {
  static inline PerGame<bool> IsOn;
};

}  // namespace vantor::visiting
