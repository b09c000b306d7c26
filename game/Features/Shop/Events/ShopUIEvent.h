#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::shop {

struct ShopItemClickedData;

// What happens on the shop's screen, and what the tutorial shows there.
ENUM(ShopUIEvent, HighlightDecorationButton, HighlightBuildingButton, HintArrowDecorationButton, HintArrowBuildingButton,
     EnableHintArrowShopItem, DisableHintArrowShopItem, HighlightShopItem, UnhighlightShopItem, ShopWindowOpened, ShopWindowClosed,
     OperationMapOpened, OperationMapClosed, ShopItemClicked, ShopItemsSeen, SelectShopCategory, ChangeButtonsInteractable,
     ClickedPreSelectionCategory, DisableItemButtonAnimation)

CARRIES(ShopUIEvent::HighlightDecorationButton, bool)
CARRIES(ShopUIEvent::HighlightBuildingButton, bool)
CARRIES(ShopUIEvent::HintArrowDecorationButton, bool)
CARRIES(ShopUIEvent::HintArrowBuildingButton, bool)
CARRIES(ShopUIEvent::EnableHintArrowShopItem, std::string)  // the only type that can be bought
CARRIES(ShopUIEvent::DisableHintArrowShopItem, std::string)
CARRIES(ShopUIEvent::ShopItemClicked, Ptr<ShopItemClickedData>)
CARRIES(ShopUIEvent::ShopItemsSeen, Ptr<List<int>>)    // hashes of the items' types
CARRIES(ShopUIEvent::SelectShopCategory, std::string)  // a name of ShopItemCategory
CARRIES(ShopUIEvent::ChangeButtonsInteractable, bool)

}  // namespace vantor::shop
