#pragma once
#include "game/Core/Vectors.h"

namespace vantor::positioning {

// The HQ's map, in tiles.
struct HqMap {
  static inline const Vector2I Size{230, 252};
  static inline const Vector2I BuildableStart{120, 101}, BuildableSize{71, 48};  // the part on which the player can build
  static inline const Vector2I StartPlace{171, 113};                             // where a construction appears that has no place yet
};

}  // namespace vantor::positioning
