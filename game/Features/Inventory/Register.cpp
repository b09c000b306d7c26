#include "game/Features/Inventory/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Inventory/Contexts/InsufficientItemsContext.h"
#include "game/Features/Inventory/Contexts/InventoryItemContext.h"
#include "game/Features/Inventory/Systems/InventorySystem.h"

namespace vantor::inventory {

void Register() {
  Systems::Register<InventorySystem>();
  Types::Register<InsufficientItemsContext, InventoryItemContext>();
}

}  // namespace vantor::inventory
