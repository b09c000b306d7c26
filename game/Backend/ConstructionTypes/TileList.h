#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend::constructiontypes {

// The tiles of a shape, such as "110\n011": one line per row, "1" for a covered tile. The first line sets the width.
std::vector<Vector2I> ConvertToTileList(std::string_view shape);

}  // namespace vantor::backend::constructiontypes
