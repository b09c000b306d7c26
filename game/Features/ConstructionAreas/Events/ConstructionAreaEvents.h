#pragma once
#include "game/Core/Vectors.h"

namespace vantor::constructionareas {

ENUM(ConstructionAreaAction, Init)

ENUM(ConstructionAreaEvent, Initialized,
     UnlockedAreasCountChanged,         // int: the player's entity, as in the next two
     UnlockingAreasCountChanged,        // int
     MaxUnlockedAreasChanged,           // int
     IsAdjacentToBuildableAreaChanged)  // int: the construction's entity

}  // namespace vantor::constructionareas
