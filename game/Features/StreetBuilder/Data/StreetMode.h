#pragma once
#include "game/Core/PerGame.h"

namespace vantor::streetbuilder {

// Whether the player draws or removes streets, so that touches on the HQ map mean that. The system of each mode sets it.
struct StreetMode {
  static inline PerGame<bool> IsDrawing, IsRemoving;

  static bool IsOn() { return IsDrawing || IsRemoving; }
};

}  // namespace vantor::streetbuilder
