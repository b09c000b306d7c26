#include <gtest/gtest.h>

#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Inventory/Systems/InventorySystem.h"
#include "game/Features/Shop/Components/ShopItemComponents.h"
#include "game/Features/Shop/Utils/ShopItemEntity.h"
#include "game/Features/Shop/Utils/ShopItemTextConverter.h"

namespace vantor::test {

TEST(ShopItemTest, HashesStayAsTheyWereStored) {
  EXPECT_EQ(shop::HashTypeId("B_HQ"), 2059814);
  EXPECT_EQ(shop::HashTypeId("D_STREET_01"), -947619454);
}

TEST(ShopItemTest, InflationRoundsHalvesToEvenAndSparesThePositionedCopy) {
  currency::CurrencyComponent price;
  price.Credits = 1000;
  const auto inflation = New<shop::InflationComponent>();
  inflation->PlacedItemsAmount = inflation->InventoryItemsAmount = 1;
  for (const auto& [surcharge, isPositioned, expected] : {std::tuple{2.5f, false, 1004}, {3.5f, false, 1008}, {150.f, true, 1150}}) {
    inflation->Inflation = surcharge;
    EXPECT_EQ(shop::GetCreditsPrice(price, inflation, isPositioned), expected);
  }
}

TEST(ShopItemTest, NamesAndPicturesFollowTheTypeEvenWhenItIsMalformed) {
  const struct {
    const char *TypeId, *Name, *Picture;
  } cases[] = {{"EXP_150P_60M", "Booster.LimitedTime", "Icons/booster/combined/icon_booster_xp_150_60M"},
               {"S_CAR_RH_FREE", "Unit.S_CAR_RH", "Icons/booster/combined/Icon_S_CAR_RH_10"},
               {"S_CAR_RH_FREE_05", "Unit.S_CAR_RH", "Icons/booster/combined/Icon_S_CAR_RH_FREE"},
               {"CA_01", "Building.CA_01.Name", ""},
               {"EXP_", "Booster.LimitedTime", ""},
               {"S_CAR", "Decoration.S_CAR.Name", ""}};
  for (const auto& [typeId, name, picture] : cases) {
    EXPECT_EQ(shop::ShopItemTextConverter::GetShopItemName(typeId), name);
    EXPECT_EQ(shop::ShopItemTextConverter::GetShopItemCombinedSpriteName(typeId), picture);
  }
}

TEST(ShopItemTest, PlainPicturesDropWhatTellsPacksApart) {
  for (const auto& [typeId, picture] : {std::pair{"D_TREE_01", "Icons/deco/Icon_D_TREE_01"},
                                        {"EXP_150P_60M", "Icons/booster/combined/Icon_EXP_150P"},
                                        {"S_CAR_LH_FREE_05", "Icons/booster/combined/Icon_S_CAR_LH_FREE"}})
    EXPECT_EQ(inventory::InventorySystem::GetInventoryItemSpriteName(typeId), picture);
}

}  // namespace vantor::test
