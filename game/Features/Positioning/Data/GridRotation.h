#pragma once
#include "game/Core/Vectors.h"

namespace vantor::positioning {

// Which way a construction faces, in quarter turns. North is towards smaller Y.
ENUM(GridRotation, North, East, South, West)

}  // namespace vantor::positioning

namespace vantor {
using positioning::GridRotation;  // as common as a grid position
}
