#pragma once
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::positioning {

// Rotations as the server writes them: "n", "e", "s" and "w".
struct GridRotationConversion {
  static GridRotation FromBackendString(const std::string& rotation);  // empty: South
  static std::string ToBackendString(GridRotation rotation);
};

}  // namespace vantor::positioning
