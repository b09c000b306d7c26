#pragma once
#include "game/Core/Vectors.h"

namespace vantor::constructions {

// Which point of a tile is meant.
ENUM(GridCellAnchor, TopLeft, Center)

}  // namespace vantor::constructions
