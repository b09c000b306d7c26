#pragma once
#include "game/Core/Vectors.h"

namespace vantor::shop {

ENUM(ShopItemCategory, None, Overview, Building, Consumable, Decoration, Currency, Inventory)

}  // namespace vantor::shop
