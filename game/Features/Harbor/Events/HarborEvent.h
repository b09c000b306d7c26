#pragma once
#include "game/Core/Vectors.h"

namespace vantor::harbor {

ENUM(HarborEvent, Show)

}  // namespace vantor::harbor
