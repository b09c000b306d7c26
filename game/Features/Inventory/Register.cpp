#include "game/Features/Inventory/Register.h"

#include "game/Features/Inventory/Contexts/InsufficientItemsContext.h"
#include "game/Features/Inventory/Contexts/InventoryItemContext.h"
#include "game/Features/Inventory/Systems/InventorySystem.h"
#include "game/Shell/Systems.h"

namespace vantor::inventory {

void Register() {
  Systems::Register<InventorySystem>();
  Types::Register<InsufficientItemsContext, InventoryItemContext>();
}

}  // namespace vantor::inventory
