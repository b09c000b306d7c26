#pragma once
#include "game/Core/Vectors.h"

namespace vantor::inventory {

ENUM(InventoryAction, Init,
     Store,          // int: the construction's entity id
     Place,          // PlaceData
     AbortPlace,     // int: the stored item's entity id
     Use,            // int: the stored item's entity id
     UseSpezialCar,  // string: the unit's type
     UpdateInventory,
     GetInventoryItemAmount)  // GetInventoryAmountData, which is filled

ENUM(InventoryEvent,
     ItemsInitialized,         // ItemsInitializedData
     AmountChanged,            // int: the stored item's entity id
     ItemUpdated,              // ItemUpdateData
     StoringConstruction = 5,  // int: the construction's entity id
     ServerInventoryPlaceRequestSent, ServerInventoryPlaceResponseReceived)

}  // namespace vantor::inventory
