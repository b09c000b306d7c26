#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::currency {
struct UseEmeraldsData;
}

namespace vantor::shop {

class ShopItemContext;
struct BoosterBoughtData;
struct ChooseShopCategoryData;
struct OpenShopData;
struct ShopItemCountData;

ENUM(ShopAction, Init, OpenShop, CloseShop, ChoosePreCategory, ChooseCategory, BuyItemWithEMeralds = 6, ChargeGiveAway,
     ConfirmEmeraldsUsage, GetShopItemPrice, BuyRepeatWithREP, PlaceStoredItem)

ENUM(ShopEvent, Initialized, InitCategories, Prepare, ShopItemAdded, ItemBought, ShopItemUpdated, ShopItemRemoved, BoosterBought,
     ShopBuildingAdded, ShopBuildingUpdate, CurrencyBought, UpdatePlayerCurrency, CountNewItems, UpdateNewItemsCount, CategoryPopulated,
     WaitingForCurrencyPurchaseServerResponse, CurrencyPurchaseServerResponseReceived, NewItem = 18)

CARRIES(ShopAction::OpenShop, Ptr<OpenShopData>)
CARRIES(ShopAction::ChooseCategory, Ptr<ChooseShopCategoryData>)
CARRIES(ShopAction::BuyItemWithEMeralds, int)     // the item's entity id
CARRIES(ShopAction::ChargeGiveAway, std::string)  // a booster's type
CARRIES(ShopAction::ConfirmEmeraldsUsage, Ptr<currency::UseEmeraldsData>)
CARRIES(ShopAction::BuyRepeatWithREP, int)  // the cost
CARRIES(ShopAction::PlaceStoredItem, int)   // the stored item's entity id

CARRIES(ShopEvent::Prepare, std::optional<Ptr<OpenShopData>>)
CARRIES(ShopEvent::ShopItemAdded, int)  // the item's entity id
CARRIES(ShopEvent::ItemBought, int)     // a building's
CARRIES(ShopEvent::ShopItemUpdated, int)
CARRIES(ShopEvent::ShopItemRemoved, Value)  // int or string: the item's entity id or its type
CARRIES(ShopEvent::BoosterBought, Ptr<BoosterBoughtData>)
CARRIES(ShopEvent::ShopBuildingAdded, Ptr<ShopItemContext>)
CARRIES(ShopEvent::ShopBuildingUpdate, Ptr<ShopItemContext>)
CARRIES(ShopEvent::UpdateNewItemsCount, Ptr<ShopItemCountData>)
CARRIES(ShopEvent::NewItem, int)  // the item's entity id

}  // namespace vantor::shop
