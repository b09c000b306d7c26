#pragma once
#include "game/Core/Vectors.h"

namespace vantor::inventory {

ENUM(InventoryItemCategory, ITEM_GENERAL, ITEM_REALTIME)

}  // namespace vantor::inventory
