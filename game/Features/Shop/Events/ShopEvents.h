#pragma once
#include "game/Core/Vectors.h"

namespace vantor::shop {

ENUM(ShopAction, Init,
     OpenShop,  // OpenShopData
     CloseShop, ChoosePreCategory,
     ChooseCategory,           // ChooseShopCategoryData
     BuyItemWithEMeralds = 6,  // int: the item's entity id
     ChargeGiveAway,           // string: a booster's type
     ConfirmEmeraldsUsage,     // UseEmeraldsData
     GetShopItemPrice,         // GetShopItemPriceData, which is filled
     BuyRepeatWithREP)         // int: the cost

ENUM(ShopEvent, Initialized, InitCategories,
     Prepare,        // OpenShopData or none
     ShopItemAdded,  // int: the item's entity id, also of the next two
     ItemBought, ShopItemUpdated,
     ShopItemRemoved,    // int or string: the item's entity id or its type
     BoosterBought,      // BoosterBoughtData
     ShopBuildingAdded,  // ShopItemContext, also of the next
     ShopBuildingUpdate, CurrencyBought, UpdatePlayerCurrency, CountNewItems,
     UpdateNewItemsCount,  // ShopItemCountData
     CategoryPopulated, WaitingForCurrencyPurchaseServerResponse, CurrencyPurchaseServerResponseReceived,
     NewItem = 18)  // int: the item's entity id

}  // namespace vantor::shop
