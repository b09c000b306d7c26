#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::scalings {

ENUM(ScalingSystemAction, Init, Initialized, SetDifficultyLevel)

CARRIES(ScalingSystemAction::SetDifficultyLevel, int)

}  // namespace vantor::scalings
