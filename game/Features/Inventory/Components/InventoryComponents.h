#pragma once
#include "game/Core/EntityComponent.h"
#include "game/Features/Inventory/Data/InventoryItemCategory.h"

namespace vantor::inventory {

// The player's stock of one type.
struct InventoryItemComponent : EntityComponent {
  int Id = 0;
  int Amount = 0;  // stored constructions, or uses that are left
  InventoryItemCategory Category = InventoryItemCategory::ITEM_GENERAL;
  int Level = 0;  // the level of the last stored construction
  FIELDS(InventoryItemComponent, BASE(EntityComponent), Id, Amount, Category, Level)
};

// The server's ids of the individual items.
struct ServerIdListComponent : EntityComponent {
  std::vector<int> ServerIds;
  FIELDS(ServerIdListComponent, BASE(EntityComponent), ServerIds)
};

// On a construction.
struct StorableComponent : EntityComponent {
  bool CanBeStored = false;
  FIELDS(StorableComponent, BASE(EntityComponent), CanBeStored)
};

}  // namespace vantor::inventory
