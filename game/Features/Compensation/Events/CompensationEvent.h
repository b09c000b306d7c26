#pragma once
#include "game/Core/Vectors.h"

namespace vantor::compensation {

ENUM(CompensationEvent, Init, Initialized)

}  // namespace vantor::compensation
