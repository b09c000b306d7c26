#pragma once
#include "game/Core/Vectors.h"

namespace vantor::hqlevel {

ENUM(HqLevelEvent, InitHqLevel, HqLevelInitialized, HqUpgraded,
     LevelChanged,       // int: the HQ's level
     MaxCreditsUpdated)  // int: the most credits the player can have

}  // namespace vantor::hqlevel
