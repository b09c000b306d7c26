#include "game/Features/Shop/Contexts/InventoryCategoryContext.h"

#include "game/Features/Inventory/Contexts/InventoryItemContext.h"

namespace vantor::shop {

void InventoryCategoryContext::OnItemShown(ItemContext& item) { static_cast<inventory::InventoryItemContext&>(item).ReadUse(); }

}  // namespace vantor::shop
