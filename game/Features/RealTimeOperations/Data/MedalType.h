#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

ENUM(MedalType, MEDAL_NONE, MEDAL_BRONZE, MEDAL_SILVER, MEDAL_GOLD, MEDAL_PLATINUM, MEDAL_DIAMOND)

}  // namespace vantor::realtimeoperations
