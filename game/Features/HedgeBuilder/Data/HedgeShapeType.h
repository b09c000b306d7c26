#pragma once
#include "game/Core/Vectors.h"

namespace vantor::hedgebuilder {

// A hedge's shape, by the neighbours it joins.
ENUM(HedgeShapeType, Default, Deadend, I, L, X, T)

}  // namespace vantor::hedgebuilder
