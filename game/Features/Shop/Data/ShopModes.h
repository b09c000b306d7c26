#pragma once

namespace vantor::shop {

// The two sides of the shop's window, as ChooseShopCategoryData names them.
inline constexpr const char* ModeShop = "Shop";
inline constexpr const char* ModeInventory = "Inventory";

}  // namespace vantor::shop
