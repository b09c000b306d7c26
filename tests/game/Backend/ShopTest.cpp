#include "engine/Scene/Time.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Backend/SupplyCrate/IBackendSupplyCrate.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

using namespace backend::shop;
using vantor::shop::ShopItemCategory;

TEST(ShopTest, ListsPackagesAndBoosters) {
  const auto backend = New<RecordedBackend>();
  Time::SetUtc(1893456000000 - 60000);
  backend->Game->Values = {
      {"currency", R"([{"identifier": "P1", "em": 500, "discount_start": "2019-01-01 00:00", "discount_stop": "2030-01-01 00:00",
                        "specials": [{"type": "vehicle", "identifier": "S_CAR"}]},
                       {"identifier": "P2", "discount_stop": "2030-01-01 00:00"}, {"identifier": "P3", "discount_start": "x", "discount_stop": "2030-02-30 00:00"}])"},
      {"credits", R"([{"identifier": "C1", "cr": 70, "cr_p": 10, "cost_em": 3}])"},
      {"boosters",
       R"([{"identifier": "B1", "number_of_events": 0}, {"identifier": "B2", "number_of_events": 3, "booster_target": "charge"}])"}};
  Answer<Ptr<FindAllShopItemsResponseData>> found;
  backend->Shop->FindAll(found, {});
  ASSERT_EQ(found->Items.size(), 6u);
  const auto package = found->Items[0];
  EXPECT_EQ(package->Name, "500 Currency.EMeralds");
  EXPECT_EQ(package->DiscountStopServerTimestamp, 1893456000000);
  EXPECT_EQ(package->DiscountTimeRemaining, 60);
  EXPECT_EQ(package->SpecialContents.at(0), std::pair(std::string("S_CAR"), std::string("vehicle")));
  EXPECT_EQ(found->Items[1]->DiscountStopServerTimestamp, 0);
  EXPECT_EQ(found->Items[2]->DiscountStopServerTimestamp, 0);
  EXPECT_EQ(found->Items[3]->Name, "70 Currency.Credits");
  EXPECT_EQ(found->Items[3]->PercentageCredits, 10);
  EXPECT_EQ(found->Items[4]->Name, "Booster.LimitedTime");
  EXPECT_EQ(found->Items[5]->Name, "Booster.LimitedEvents");
  EXPECT_EQ(found->Items[5]->Category, ShopItemCategory::Consumable);
}

TEST(ShopTest, SendsPurchasesAndCrates) {
  const auto backend = New<RecordedBackend>();
  backend->Answers = {
      {"shop/buy", R"({"cr": 100.5, "id": 3})"}, {"shop/spend", "true"}, {"crates/get", R"({"other_Identifier": "X", "own_locked": 1})"}};
  Answer<Ptr<ShopBuyCurrencyReponseData>> bought;
  backend->Shop->BuyCurrency("C1", 5, bought, {});
  EXPECT_EQ(bought->NewCredits, 100.5f);
  backend->Shop->BuyBooster("B1", {}, {}, true);
  backend->Shop->BuyBooster("B1", {}, {}, false);
  backend->Shop->SpendEmeralds("BuyEvent", "", 0, {}, {});
  backend->Shop->SpendREP("BuyRepeat", "E1", 4, {}, {});
  Answer<Ptr<backend::supplycrate::SupplyCrateResponseData>> crates;
  backend->SupplyCrate->GetData(crates, {});
  EXPECT_EQ(crates->OtherIdentifier, "X");
  EXPECT_TRUE(crates->OwnLocked);
  backend->SupplyCrate->OpenCrate(true, {}, {});
  const std::vector<std::string> expected{"shop/buy identifier=C1 category=currency price=5",
                                          "shop/buy identifier=B1 category=charges",
                                          "shop/buy identifier=B1 category=boosters",
                                          "shop/spend desc=BuyEvent",
                                          "shop/spend desc=BuyRepeat identifier=E1 rep=4",
                                          "crates/get",
                                          "crates/unlock target=other"};
  EXPECT_EQ(backend->Requests, expected);
}

}  // namespace vantor::test
