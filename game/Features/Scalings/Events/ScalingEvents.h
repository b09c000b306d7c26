#pragma once
#include "game/Core/Vectors.h"

namespace vantor::scalings {

ENUM(ScalingSystemAction, Init, Initialized,
     SetDifficultyLevel)  // int

}  // namespace vantor::scalings
