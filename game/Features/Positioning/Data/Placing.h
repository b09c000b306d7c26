#pragma once
#include "game/Core/PerGame.h"

namespace vantor::positioning {

// The construction that the player is placing, so that touches on the HQ map mean that. The PositioningSystem sets it.
struct Placing {
  static inline PerGame<int> EntityId;  // 0 while there is none

  static bool IsOn() { return EntityId > 0; }
};

}  // namespace vantor::positioning
