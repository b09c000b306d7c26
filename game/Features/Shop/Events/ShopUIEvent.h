#pragma once
#include "game/Core/Vectors.h"

namespace vantor::shop {

// What happens on the shop's screen, and what the tutorial shows there. Beside each value stands its data.
ENUM(ShopUIEvent,
     HighlightDecorationButton,  // bool, also of the next three
     HighlightBuildingButton, HintArrowDecorationButton, HintArrowBuildingButton,
     EnableHintArrowShopItem,   // string: the only type that can be bought
     DisableHintArrowShopItem,  // string
     HighlightShopItem, UnhighlightShopItem, ShopWindowOpened, ShopWindowClosed, OperationMapOpened, OperationMapClosed,
     ShopItemClicked,            // ShopItemClickedData
     ShopItemsSeen,              // List<int>: hashes of the items' types
     SelectShopCategory,         // string: a name of ShopItemCategory
     ChangeButtonsInteractable,  // bool
     ClickedPreSelectionCategory,
     CheckInventoryFirst,  // CheckInventoryFirstData
     DisableItemButtonAnimation)

}  // namespace vantor::shop
