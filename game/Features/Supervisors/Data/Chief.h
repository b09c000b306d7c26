#pragma once
#include "game/Core/PerGame.h"

namespace vantor::supervisors {

// The figure that talks to the player.
struct Chief {
  static inline PerGame<bool> IsTalking;
};

}  // namespace vantor::supervisors
