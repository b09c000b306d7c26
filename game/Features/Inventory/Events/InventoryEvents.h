#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::inventory {

struct ItemUpdateData;
struct ItemsInitializedData;
struct PlaceData;

ENUM(InventoryAction, Init, Store, Place, AbortPlace, Use, UseSpezialCar, UpdateInventory, GetInventoryItemAmount)

ENUM(InventoryEvent, ItemsInitialized, AmountChanged, ItemUpdated)

CARRIES(InventoryAction::Store, int)  // the construction's entity id
CARRIES(InventoryAction::Place, Ptr<PlaceData>)
CARRIES(InventoryAction::AbortPlace, int)             // the stored item's entity id
CARRIES(InventoryAction::Use, int)                    // the stored item's entity id
CARRIES(InventoryAction::UseSpezialCar, std::string)  // the unit's type

CARRIES(InventoryEvent::ItemsInitialized, std::optional<Ptr<ItemsInitializedData>>)
CARRIES(InventoryEvent::AmountChanged, int)  // the stored item's entity id
CARRIES(InventoryEvent::ItemUpdated, Ptr<ItemUpdateData>)

}  // namespace vantor::inventory
