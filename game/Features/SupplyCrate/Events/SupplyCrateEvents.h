#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::supplycrate {

struct SupplyCrateData;

ENUM(SupplyCrateEvent, Init, Initialized, FindFreeSpawnPosition, FreeSpawnPositionFound, SupplyCrateData, Unlocked, Present, Collect,
     Opened)

CARRIES(SupplyCrateEvent::FreeSpawnPositionFound, Vector2I)
CARRIES(SupplyCrateEvent::SupplyCrateData, Ptr<SupplyCrateData>)

}  // namespace vantor::supplycrate
