#pragma once
#include "game/Core/EntityComponent.h"
#include "game/Features/Shop/Data/ShopItemCategory.h"

namespace vantor::shop {

// How lists show an item: in the shop, the inventory and on the operation map.
struct ItemViewComponent : EntityComponent {
  std::string Name;  // a text key
  std::string SpriteName;
  std::string CarSpriteName;
  FIELDS(ItemViewComponent, BASE(EntityComponent), Name, SpriteName, CarSpriteName)
};

struct ItemCategoryComponent : EntityComponent {
  ShopItemCategory Category = ShopItemCategory::None;
  FIELDS(ItemCategoryComponent, BASE(EntityComponent), Category)
};

struct SortingOrderComponent : EntityComponent {
  int Index = 0;
  FIELDS(SortingOrderComponent, BASE(EntityComponent), Index)
};

// The server's id of what the entity stands for.
struct ServerIdComponent : EntityComponent {
  int ServerId = 0;
  FIELDS(ServerIdComponent, BASE(EntityComponent), ServerId)
};

struct MapIconComponent : EntityComponent {
  std::string Name;
  FIELDS(MapIconComponent, BASE(EntityComponent), Name)
};

}  // namespace vantor::shop
