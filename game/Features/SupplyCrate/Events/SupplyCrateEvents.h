#pragma once
#include "game/Core/Vectors.h"

namespace vantor::supplycrate {

ENUM(SupplyCrateEvent, Init, Initialized, FindFreeSpawnPosition,
     FreeSpawnPositionFound,  // Vector2I
     SupplyCrateData,         // SupplyCrateData
     Unlocked, Present, Collect, Opened)

}  // namespace vantor::supplycrate
