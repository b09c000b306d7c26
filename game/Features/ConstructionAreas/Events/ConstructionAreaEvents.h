#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::constructionareas {

ENUM(ConstructionAreaAction, Init)

ENUM(ConstructionAreaEvent, Initialized, UnlockedAreasCountChanged, UnlockingAreasCountChanged, MaxUnlockedAreasChanged,
     IsAdjacentToBuildableAreaChanged)

CARRIES(ConstructionAreaEvent::UnlockedAreasCountChanged, int)  // the player's entity
CARRIES(ConstructionAreaEvent::UnlockingAreasCountChanged, int)
CARRIES(ConstructionAreaEvent::MaxUnlockedAreasChanged, int)
CARRIES(ConstructionAreaEvent::IsAdjacentToBuildableAreaChanged, int)  // the construction's entity

}  // namespace vantor::constructionareas
