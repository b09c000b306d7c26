#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::hqlevel {

ENUM(HqLevelEvent, InitHqLevel, HqLevelInitialized, HqUpgraded, LevelChanged, MaxCreditsUpdated)

CARRIES(HqLevelEvent::LevelChanged, int)       // the HQ's level
CARRIES(HqLevelEvent::MaxCreditsUpdated, int)  // the most credits the player can have

}  // namespace vantor::hqlevel
