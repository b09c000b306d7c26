#include "engine/Scene/Pause.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/LazyItemsBinding.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/Mock/MockInventory.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Inventory/Contexts/InsufficientItemsContext.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Inventory/Systems/InventorySystem.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/RealTimeOperations/UI/HelicopterButtonContext.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Shop/Contexts/InventoryCategoryContext.h"
#include "game/Features/Shop/Contexts/SelectItemContext.h"
#include "game/Features/Shop/Contexts/SelectShopCategoryContext.h"
#include "game/Features/Shop/Contexts/ShopCategoryContext.h"
#include "game/Features/Shop/Contexts/ShopContext.h"
#include "game/Features/Shop/Contexts/ShopItemContext.h"
#include "game/Features/Shop/Contexts/ShopNewItemsCountContext.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Shop/Systems/ShopSystem.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Haste.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

class ShopStoryTest : public PlacingFixture {
 protected:
  static shop::ShopContext& Shop() { return *Root()->RescueBase->Shop; }

  static void OpenShop(const std::string& category) {
    PressHud("HUD_HQ/Shop");
    GameDriver::Picture("shop-overview");
    Ui::Tap("Overview/Categories/" + category);
    GameDriver::Until([] { return !Ui::IsShown("Shop/Overview"); }, 60);
  }

  static Ptr<shop::ShopItemContext> Article(const shop::CategoryContext& list, const std::string& typeId) {
    return As<shop::ShopItemContext>(list.GetItem(typeId));
  }

  static void TapCard(const shop::CategoryContext& list, const std::string& typeId, int taps = 1) {
    GameDriver::Until([] { return GameDriver::Read("RescueBase.Shop.SelectShopCategoryContext.ButtonsInteractable").As<bool>(); }, 200);
    GameDriver::Step(2);
    GameDriver::Picture((list.Items.GetCount() > 1 ? "shop-" : "shop-single-") + typeId);
    const auto cards = Ui::Find("Scroll/Cards")->GetObject().Get<LazyItemsBinding>();
    const auto card = cards->Reveal(list.Items.IndexOf(list.GetItem(typeId)))->Get<Widget>();
    GameDriver::Step(3);
    Ui::Tap(card->GetScreenCentre());
    for (int i = 1; i < taps; ++i) TapInHaste(card->GetScreenCentre());
    GameDriver::Step(3);
  }

  // Moves what was just taken from a list to a free place, where its ring menu opens.
  static void MoveTo(Vector2I tile) {
    GameDriver::Until([] { return !GameDriver::IsOpen("Shop") && !GameDriver::IsOpen("HUD_HQ"); }, 60);
    GameDriver::Settle();
    auto move = New<positioning::ChangePositionData>();
    move->Position = tile;
    Send(positioning::PositioningAction::ChangePosition, move);
    GameDriver::Settle();
    GameDriver::Picture("shop-placing");
  }

  static void Confirm() { TapRingMenu("Place"); }

  static void BuyDecoration(const std::string& typeId, Vector2I tile) {
    OpenShop("Decoration");
    TapCard(*Shop().ShopDecorationCategory, typeId, 2);
    MoveTo(tile);
    Confirm();
  }

  static void Pay(int taps = 1) {
    GameDriver::Settle();
    const auto button = Ui::Find("ConfirmEmeraldsAction/Dialog/Frame/Content/Buttons/Pay")->GetScreenCentre();
    Ui::Tap(button);
    for (int i = 1; i < taps; ++i) TapInHaste(button);
    GameDriver::Settle();
  }

  // Everybody has some free flights.
  static int CountBoosters() {
    int count = 0;
    for (const auto* card : Shop().InventoryConsumableCategory->GetPool())
      if (!core::TypeIdComparator::IsSpecialUnit(card->TypeId)) count += card->Amount;
    return count;
  }

  static void AnswerDialog() {
    GameDriver::Settle();
    Ui::Tap("Okay");
    GameDriver::Settle();
  }

  static void StartAgain() {
    GameDriver::Settle();
    GameDriver::Kill();
    Enter();
  }

  static void StartAgainAfter(const std::function<void(backend::mock::MockConstructionsData&)>& change) {
    GameDriver::Kill();
    const auto server = GameServer::Current ? GameServer::Current->Rules : New<backend::mock::MockServer>();
    server->Reset(false);
    change(server->State.Constructions);
    server->Save();
    Enter();
  }

  static void StartAgainWithout(const std::string& typeId) {
    StartAgainAfter([&](auto& hq) { std::erase_if(hq.Constructions, [&](const auto& entry) { return entry.second.TypeId == typeId; }); });
  }

  static inline const Vector2I lawn{168, 116}, otherLawn{168, 119};
};

TEST_F(ShopStoryTest, ADepotIsBoughtBuiltAndGoneFromTheShop) {
  const std::string depot = "B_DEPOT_R_CAR_NA";
  StartAgainWithout(depot);
  const int before = Credits();

  OpenShop("Building");
  TapCard(*Shop().ShopBuildingCategory, depot, 2);
  EXPECT_FALSE(Find(depot));
  MoveTo({157, 115});
  Confirm();
  EXPECT_EQ(Count(depot), 1);
  EXPECT_EQ(Credits(), before - 500);
  EXPECT_FALSE(Article(*Shop().ShopBuildingCategory, depot));

  PassTime(15);
  GameDriver::Until([&] { return Find(depot)->Level == 1; }, 200);
  GameDriver::Settle();
  EXPECT_EQ(Root()->RealTime->RescueTeamContext->GetMaximumCountOfAvailableUnit("R_CAR_NA"), 1);
}

TEST_F(ShopStoryTest, TheBackKeyDoesNotLeaveTheShopWhileItHandsOverATree) {
  OpenShop("Decoration");
  TapCard(*Shop().ShopDecorationCategory, "D_TREE_01");
  Ui::Press("Escape");
  GameDriver::Step(2);
  EXPECT_TRUE(GameDriver::IsOpen("Shop"));
  MoveTo(lawn);
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_EQ(Count("D_TREE_01"), 0);
  EXPECT_TRUE(GameDriver::IsOpen("HUD_HQ"));
}

TEST_F(ShopStoryTest, TreesGetDearerAndAStoredOneIsPlacedForNothing) {
  const std::string tree = "D_TREE_01";
  const int before = Credits(), trees = Count(tree);
  const int price = Article(*Shop().ShopDecorationCategory, tree)->CreditsPrice;
  EXPECT_EQ(price, 100 + 10 * trees);
  BuyDecoration(tree, lawn);
  EXPECT_EQ(Credits(), before - price);
  BuyDecoration(tree, otherLawn);
  EXPECT_EQ(Credits(), before - 2 * price - 10);

  Select(tree);
  TapRingMenu("Put away");
  StartAgain();
  EXPECT_EQ(Count(tree), trees + 1);
  EXPECT_EQ(Article(*Shop().ShopDecorationCategory, tree)->CreditsPrice, price + 20);

  PressHud("HUD_HQ/Inventory");
  TapCard(*Shop().InventoryDecorationCategory, tree);
  MoveTo(otherLawn);
  Confirm();
  Send(inventory::InventoryAction::UpdateInventory);
  GameDriver::Settle();
  EXPECT_EQ(Count(tree), trees + 2);
  EXPECT_EQ(Shop().SelectShopCategoryContext->InventoryDecorationsCount, 0);
  EXPECT_EQ(Credits(), before - 2 * price - 10);
}

TEST_F(ShopStoryTest, AStoredAntennaShowsItsLevelWhileItIsPlaced) {
  const std::string antenna = "D_ANTENNA_01";
  StartAgainAfter([&](auto& hq) {
    auto& stored = hq.Constructions[hq.NextConstructionId++];
    stored.TypeId = antenna;
    stored.Level = 2;
    stored.IsInventory = true;
  });
  PressHud("HUD_HQ/Inventory");
  TapCard(*Shop().InventoryBuildingCategory, antenna);
  MoveTo(lawn);
  EXPECT_EQ(Find(antenna)->GetShownLevel(), 2);
  Confirm();
  GameDriver::Until([&] { return Find(antenna)->GetConstructionId() > 0; }, 60);
  EXPECT_EQ(Find(antenna)->GetShownLevel(), 2);
}

TEST_F(ShopStoryTest, ARowGoesOnUntilItIsCancelled) {
  const std::string path = "D_PATH_RED_01";
  const int before = Count(path);
  BuyDecoration(path, lawn);
  Confirm();
  TapRingMenu("Cancel");
  EXPECT_EQ(Count(path), before + 2);
  EXPECT_TRUE(GameDriver::IsOpen("HUD_HQ"));
}

TEST_F(ShopStoryTest, OfTwoPurchasesDuringAPauseTheLastIsPlaced) {
  const auto choose = [](const char* typeId) {
    const auto click = New<shop::ShopItemClickedData>();
    click->EntityId = shop::ShopSystem::Instance->GetShopItemEntityIdByTypeId(typeId);
    Send(shop::ShopUIEvent::ShopItemClicked, click);
    GameDriver::Step(30);
  };
  const int depots = Count("B_DEPOT_F_CAR_RW");
  std::optional<Pause> achievement(std::in_place);
  choose("B_DEPOT_F_CAR_RW");
  choose("D_TREE_01");
  achievement.reset();
  GameDriver::Until([] { return Count("D_TREE_01") == 1; }, 60);
  EXPECT_EQ(Count("B_DEPOT_F_CAR_RW"), depots);
}

TEST_F(ShopStoryTest, HalfOfTheCapacityIsSoldOnlyWhileItFits) {
  ASSERT_EQ(GetBackend()->HqLevel->GetTotalMaxCredits(), 10000);
  ASSERT_EQ(Credits(), 4000);
  const auto pack = Article(*Shop().ShopCurrencyCategory, "VantorCPPERC050");
  const int emeralds = Emeralds(), price = pack->EMeraldsPrice;
  PressHud("HUD_HQ/Currencies/Credits/More");
  TapCard(*Shop().ShopCurrencyCategory, pack->TypeId, 2);
  Pay(2);
  EXPECT_EQ(Credits(), 9000);
  EXPECT_EQ(Emeralds(), emeralds - price);

  EXPECT_EQ(pack->LockReason.Get(), "Shop.LockReason.TooMuchCredits");
  EXPECT_EQ(pack->Name.Get(), "5000 Currency.Credits");
  TapCard(*Shop().ShopCurrencyCategory, pack->TypeId);
  EXPECT_FALSE(GameDriver::IsOpen("ConfirmEmeraldsAction"));
  StartAgain();
  EXPECT_EQ(Credits(), 9000);
  EXPECT_EQ(Emeralds(), emeralds - price);
}

TEST_F(ShopStoryTest, PacksAreLockedAsTheCreditsGrow) {
  const auto isLocked = [](const char* pack) { return Article(*Shop().ShopCurrencyCategory, pack)->LockedByProgress.Get(); };
  for (const auto& [credits, half, tenth, all] :
       {std::tuple{6000, true, false, false}, {9500, true, true, false}, {10000, true, true, true}}) {
    Earn(credits - Credits());
    GameDriver::Until([&, expected = credits] { return Credits() == expected; }, 60);
    EXPECT_EQ(std::tuple(isLocked("VantorCPPERC050"), isLocked("VantorCPPERC010"), isLocked("VantorCPPERC100")),
              std::tuple(half, tenth, all));
  }
}

TEST_F(ShopStoryTest, APackCostsWhatIsShownThoughTheHqHoldsMoreMeanwhile) {
  const auto pack = Article(*Shop().ShopCurrencyCategory, "VantorCPPERC100");
  int& emeralds = Server().State.PlayerStatus.EMeralds;
  emeralds = 1000;
  Earn(0, 100);
  Upgrade(*Find("B_HQ"));
  PressHud("HUD_HQ/Currencies/Credits/More");
  TapCard(*Shop().ShopCurrencyCategory, pack->TypeId);
  GameDriver::Until([] { return GameDriver::IsOpen("ConfirmEmeraldsAction"); });
  PassTime(45);
  GameDriver::Until([] { return Find("B_HQ")->Level == 2; }, 60);
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("ConfirmEmeraldsAction")) << "with the old price";

  const int price = pack->EMeraldsPrice;
  Send(shop::ShopAction::BuyItemWithEMeralds, pack->EntityId);
  GameDriver::Until([&] { return emeralds < 1000; }, 60);
  EXPECT_EQ(emeralds, 1000 - price);
}

TEST_F(ShopStoryTest, OneBoosterRunsAndASecondWaitsInTheInventory) {
  const std::string booster = "EXP_150P_60M";
  const int emeralds = Emeralds();
  PressHud("HUD_HQ/Booster");
  for (int i = 0; i < 2; ++i) {
    TapCard(*Shop().ShopConsumableCategory, booster);
    GameDriver::Picture("shop-booster-question");
    Pay(2);
    EXPECT_FALSE(GameDriver::IsOpen("ConfirmEmeraldsAction")) << "The second tap reached the card behind the question.";
    AnswerDialog();
  }
  EXPECT_EQ(Emeralds(), emeralds - 30);
  const auto running = Root()->EntityManager->GetComponent<player::ExperienceBoostComponent>(Root()->Player->EntityId);
  EXPECT_TRUE(running->BoosterActive());
  EXPECT_EQ(running->Factor, 1.5f);
  PressHud("Shop/Close");

  PressHud("HUD_HQ/Booster");
  TapCard(*Shop().InventoryConsumableCategory, booster);
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value(std::string("BoosterMessage.BoosterAlreadyActive")));
  StartAgain();
  EXPECT_EQ(CountBoosters(), 1);
  EXPECT_EQ(Emeralds(), emeralds - 30);
}

TEST_F(ShopStoryTest, TheLastQuestionTellsWhatIsBoughtAndWhatItBrings) {
  const auto look = [](const shop::CategoryContext& list, const std::string& typeId) {
    TapCard(list, typeId);
    GameDriver::Settle();
    GameDriver::Picture("shop-question-" + typeId);
    const auto words = Ui::Text("Words/Lines/Name") + ": " + Ui::Text("Words/Lines/Details");
    PressHud("Buttons/Later");
    return words;
  };
  OpenShop("Consumables");
  EXPECT_EQ(look(*Shop().ShopConsumableCategory, "S_CAR_RH_10"), "Rescue Helicopter: 10 flights, no more than three in one operation");
  PressHud("Shop/Close");
  OpenShop("Currency");
  EXPECT_EQ(look(*Shop().ShopCurrencyCategory, "VantorCPPERC025"), "2,500 Credits: A quarter of what your headquarters can hold");
  EXPECT_EQ(look(*Shop().ShopCurrencyCategory, "VantorREP005"), "5 REP: Play a won operation again: harder ones cost more");
}

TEST_F(ShopStoryTest, WhatIsDeclinedOrTooDearCostsNothing) {
  const int emeralds = Emeralds();
  OpenShop("Consumables");
  TapCard(*Shop().ShopConsumableCategory, "EXP_150P_60M");
  PressHud("Buttons/Later");
  EXPECT_FALSE(Article(*Shop().ShopConsumableCategory, "EXP_150P_1440M")->IsAffordable);
  TapCard(*Shop().ShopConsumableCategory, "EXP_150P_1440M");
  GameDriver::Settle();
  EXPECT_TRUE(GameDriver::IsOpen("InsufficientEmeralds"));
  EXPECT_EQ(Emeralds(), emeralds);
  EXPECT_EQ(CountBoosters(), 0);
}

TEST_F(ShopStoryTest, OnlyWhatCanBePaidSomehowIsPlaced) {
  StartAgainWithout("B_DEPOT_R_CAR_NA");
  auto& player = Server().State.PlayerStatus;
  const auto choose = [&](int credits, int emeralds) {
    player.Credits = credits;
    player.EMeralds = emeralds;
    Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
    GameDriver::Settle();
    OpenShop("Building");
    TapCard(*Shop().ShopBuildingCategory, "B_DEPOT_R_CAR_NA");
    GameDriver::Settle();
  };
  choose(10, 0);
  GameDriver::Picture("too-few-credits-for-depot");
  EXPECT_TRUE(GameDriver::IsOpen("InsufficientCredits"));
  EXPECT_FALSE(Ui::IsShown("Buttons/Pay"));
  PressHud("Buttons/Later");
  PressHud("Shop/Close");
  choose(10, 1000);
  EXPECT_FALSE(GameDriver::IsOpen("InsufficientCredits")) << "emeralds can pay once it is placed";
  EXPECT_TRUE(positioning::Placing::IsOn());
}

TEST_F(ShopStoryTest, AKillBeforeTheAnswerPaysOnceOrNotAtAll) {
  const int emeralds = Emeralds();
  PressHud("HUD_HQ/Booster");
  TapCard(*Shop().ShopConsumableCategory, "EXP_150P_60M");
  GameDriver::Settle();
  Ui::Tap("Buttons/Pay");
  if (const auto* server = GameServer::Current)
    GameDriver::Until([&] { return std::ranges::count(server->Endpoints, "shop/buy") > 0; }, 60);
  GameDriver::Kill();
  Enter();
  EXPECT_LE(CountBoosters(), 1);
  EXPECT_EQ(Emeralds(), emeralds - 15 * CountBoosters());
}

TEST_F(ShopStoryTest, ALostAnswerNeitherPaysTwiceNorLosesTheBooster) {
  if (!GameServer::Current) GTEST_SKIP() << "Only a network loses answers.";
  const int emeralds = Emeralds();
  GameServer::Current->LoseNextAnswer.insert("shop/buy");
  const auto lost = ExpectLogged("504");
  PressHud("HUD_HQ/Booster");
  TapCard(*Shop().ShopConsumableCategory, "EXP_150P_60M");
  Pay();
  GameDriver::Step(600);
  StartAgain();
  EXPECT_EQ(Emeralds(), emeralds - 15);
  EXPECT_EQ(CountBoosters(), 1);
}

TEST_F(ShopStoryTest, ABoosterMakesAnOperationWorthHalfAsMuchAgain) {
  GameDriver::Kill();
  const auto server = GameServer::Current ? GameServer::Current->Rules : New<backend::mock::MockServer>();
  server->State.PlayerStatus.Level = 30;  // far from the next one
  server->Save();
  Enter();
  const auto earnExperience = [] {
    const int before = GameDriver::Read("Player.CurrentExperience").As<int>();
    GameDriver::StartOperation("001_E");
    OperationPlayer::Play();
    GameDriver::LeaveOperation();
    StartAgain();
    return GameDriver::Read("Player.CurrentExperience").As<int>() - before;
  };
  const int plain = earnExperience();
  PressHud("HUD_HQ/Booster");
  TapCard(*Shop().ShopConsumableCategory, "EXP_150P_60M");
  Pay();
  AnswerDialog();
  PressHud("Shop/Close");
  EXPECT_NEAR(earnExperience(), plain * 1.5, 1);
}

TEST_F(ShopStoryTest, WhatTheServerRefusesIsNotPaid) {
  const int emeralds = Emeralds();
  auto imagined = New<currency::BalanceData>();
  imagined->Emeralds = 1000;
  Send(currency::CurrencyAction::SetBalance, imagined);
  PressHud("HUD_HQ/Booster");
  TapCard(*Shop().ShopConsumableCategory, "EXP_150P_1440M");
  Pay();
  EXPECT_EQ(GameDriver::Read("Text", "Information").As<std::string>(), "Insufficient.Now");
  StartAgain();
  EXPECT_EQ(Emeralds(), emeralds);
  EXPECT_EQ(CountBoosters(), 0);
}

TEST_F(ShopStoryTest, ALockedDepotIsExplainedButNotSold) {
  OpenShop("Building");
  TapCard(*Shop().ShopBuildingCategory, "B_DEPOT_F_CAR_TL");
  GameDriver::Settle();
  EXPECT_EQ(Article(*Shop().ShopBuildingCategory, "B_DEPOT_F_CAR_TL")->LockText.Get(), "Shop.LockReason.HqLevel 2");
  Ui::Tap(*Ui::FindAll("Face/Help").at(1));
  GameDriver::Until([] { return GameDriver::IsOpen("HelpConstruction"); }, 60);
  GameDriver::Settle();
  GameDriver::Picture("shop-help");
  EXPECT_TRUE(GameDriver::IsOpen("Shop"));
}

TEST_F(ShopStoryTest, MissingItemsLeadToTheirList) {
  const auto shortage = New<inventory::InsufficientItemsContext>();
  shortage->Category = shop::ShopItemCategory::Consumable;
  shell::WindowManager::Instance->OpenWindow(shortage->WindowId, shortage);
  GameDriver::Settle();
  GameDriver::Picture("shop-missing");
  Ui::Tap("Buttons/Shop");
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("Offers/Consumables/Scroll"));

  const auto choice = New<shop::SelectItemContext>();
  choice->CategoryItems.Assign(Shop().ShopConsumableCategory->Items);
  shell::WindowManager::Instance->OpenWindow(choice->SceneId, choice, shell::WindowManager::Instance->GetWindow("Shop"));
  GameDriver::Settle();
  GameDriver::Picture("shop-select");
  PressHud("Content/Back");
  EXPECT_TRUE(Ui::IsShown("Offers/Consumables/Scroll"));
}

TEST_F(ShopStoryTest, SeenArticlesStaySeenAndTheWindowReopensAtAnyList) {
  EXPECT_GT(Shop().ShopItemCountContext->DecorationNewItemsCount, 0);
  OpenShop("Decoration");
  Send(shop::ShopAction::CloseShop);
  Send(ui::MenuBarUIEvent::CreditsClicked);
  EXPECT_TRUE(Shop().ShopCurrencyCategory->IsActive);
  GameDriver::Step(120);
  StartAgain();
  EXPECT_EQ(Shop().ShopItemCountContext->DecorationNewItemsCount, 0);
  EXPECT_GT(Shop().ShopItemCountContext->ConsumableNewItemsCount, 0);
}

TEST_F(ShopStoryTest, TheTutorialLeavesOnlyItsArticleToBuy) {
  Send(shop::ShopUIEvent::EnableHintArrowShopItem, std::string("B_DEPOT_F_CAR_RW"));
  OpenShop("Decoration");
  TapCard(*Shop().ShopDecorationCategory, "D_TREE_01");
  GameDriver::Step(30);
  EXPECT_TRUE(GameDriver::IsOpen("Shop"));
}

TEST_F(ShopStoryTest, AConstructionThatIsTooDearLeavesTheMapWhenThePlayerDeclines) {
  const std::string flag = "D_FLAG_03";
  auto poor = New<currency::BalanceData>();
  poor->Credits = 10;
  poor->Emeralds = 50;  // which could pay for it
  Send(currency::CurrencyAction::SetBalance, poor);
  const int flags = Count(flag);
  BuyDecoration(flag, lawn);
  PressHud("Buttons/Later");
  GameDriver::Until([] { return GameDriver::IsOpen("HUD_HQ"); }, 60);
  EXPECT_EQ(Count(flag), flags);
  EXPECT_EQ(Credits(), 10);
}

TEST_F(ShopStoryTest, OverTheMapOnlyGoodsAreSoldAndRepeatsAreSpentOnce) {
  PressHud("HUD_HQ/Operations");
  Send(ui::MenuBarUIEvent::REPClicked);
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("Offers/Row/Building"));
  TapCard(*Shop().ShopCurrencyCategory, "VantorREP005");
  Pay(2);
  const auto repeats = [] { return GameDriver::Read("RescueBase.Region.REP").As<int>(); };
  EXPECT_EQ(repeats(), 5);
  PressHud("Shop/Close");
  GameDriver::Picture("shop-back-on-map");
  EXPECT_TRUE(GameDriver::IsOpen("OperationMap"));
  EXPECT_EQ(Time::GetScale(), 1);

  Send(shop::ShopAction::BuyRepeatWithREP, 2);
  GameDriver::Until([&] { return repeats() == 3; }, 60);
  StartAgain();
  EXPECT_EQ(repeats(), 3);
}

// A player with a high HQ, who has put out enough fires for a statue of the second level.
class VeteranShopTest : public ShopStoryTest {
 protected:
  void SetUp() override {
    Enter();
    GameDriver::Kill();
    const auto server = New<backend::mock::MockServer>();
    server->Reset(false);
    for (auto& [id, construction] : server->State.Constructions.Constructions)
      if (construction.TypeId == "B_HQ") construction.Level = 5;
    auto& player = server->State.PlayerStatus;
    player.Credits = 20'000;
    player.EMeralds = 1000;
    player.Counters.ExtinguishedFires = 100;
    server->Save();
    Enter();
  }
};

TEST_F(VeteranShopTest, AConstructionPricedInEmeraldsAsksFirst) {
  const std::string weight = "D_MALKOR_WEIGHT_GOLD";
  const int credits = Credits(), emeralds = Emeralds();
  BuyDecoration(weight, lawn);
  PressHud("Buttons/Later");
  EXPECT_EQ(Count(weight), 0);
  EXPECT_EQ(Emeralds(), emeralds);

  BuyDecoration(weight, lawn);
  Pay(2);
  EXPECT_EQ(Count(weight), 1);
  EXPECT_EQ(Emeralds(), emeralds - 400);
  EXPECT_EQ(Credits(), credits);
}

TEST_F(VeteranShopTest, AStatueIsSoldOnceAndKeepsItsLevelInTheInventory) {
  const std::string statue = "D_STATUE_FIREFIGHTER_01";
  OpenShop("Building");
  TapCard(*Shop().ShopBuildingCategory, statue);
  MoveTo(lawn);
  Confirm();
  Select(statue);
  TapRingMenu("Put away");
  GameDriver::Until([&] { return !Article(*Shop().ShopBuildingCategory, statue); });

  PressHud("HUD_HQ/Inventory");
  PressHud("Stock/Row/Building");
  GameDriver::Picture("shop-stored-statue");
  EXPECT_EQ(Shop().InventoryBuildingCategory->GetItem(statue)->Name.Get(), "Decoration.D_STATUE_FIREFIGHTER_02.Name");
  TapCard(*Shop().InventoryBuildingCategory, statue);
  MoveTo(lawn);
  Confirm();
  EXPECT_EQ(Count(statue), 1);
  StartAgain();
  EXPECT_FALSE(Article(*Shop().ShopBuildingCategory, statue));
}

TEST_F(VeteranShopTest, WhatALargerHqUnlocksIsNew) {
  const auto& depot = *Article(*Shop().ShopBuildingCategory, "B_DEPOT_T_CAR_BH");
  EXPECT_FALSE(depot.IsNew);
  auto& player = Server().State.PlayerStatus;
  player.Level = 30;
  player.Credits = 400'000;
  const auto hq = Find("B_HQ");
  Upgrade(*hq);
  PassTime(static_cast<int>(hq->UpgradeTime) + 1);
  GameDriver::Until([&] { return hq->Level == 6 && depot.IsNew; }, 300);
}

TEST_F(VeteranShopTest, ABoatDepotStartsAtTheWaterHalfASecondAfterTheTap) {
  const std::string depot = "B_DEPOT_F_CAR_LB";
  OpenShop("Building");
  TapCard(*Shop().ShopBuildingCategory, depot);
  GameDriver::Step(9);
  EXPECT_FALSE(Find(depot));
  GameDriver::Until([&] { return bool(Find(depot)); }, 6);
  EXPECT_EQ(Find(depot)->Rotation.Get(), GridRotation::East);
  EXPECT_NEAR(Find(depot)->Position.Get().X, 183, 3);
}

class OperationShopStoryTest : public ShopStoryTest {
 protected:
  void SetUp() override { GameDriver::StartOperation("038_E"); }
};

TEST_F(OperationShopStoryTest, SellsHelicoptersAndSpendsFreeCallsFirst) {
  const auto& panel = *Root()->RealTime->AlertingContext;
  const int freeCalls = panel.FireHeli->FreeCount;
  Send(ui::MenuBarUIEvent::RealTimeOperationShopButtonClicked);
  EXPECT_EQ(Time::GetScale(), 0);
  GameDriver::Settle();
  TapCard(*Shop().ShopConsumableCategory, "S_CAR_LH_5");
  EXPECT_EQ(Shop().ShopConsumableCategory->Items.GetCount(), 4);
  const double pausedAt = Time::Now();
  Pay();
  GameDriver::Step(30);
  EXPECT_EQ(Time::Now(), pausedAt);
  PressHud("Shop/Close");
  EXPECT_EQ(Time::GetScale(), 1);

  Send(shop::ShopAction::ChargeGiveAway, std::string("S_CAR_LH_FREE"));
  GameDriver::Until([&] { return panel.FireHeli->Count == freeCalls + 6; }, 60);
  Send(inventory::InventoryAction::UseSpezialCar, std::string("S_CAR_LH"));
  EXPECT_EQ(panel.FireHeli->FreeCount, freeCalls);
  EXPECT_EQ(panel.FireHeli->Count, freeCalls + 5);
}

// Only a server throttles requests, or refuses them on purpose.
struct ServedShopStory : ShopStoryTest {
  GameServer server;
};

TEST_F(ServedShopStory, WhatIsStoredPlacedBoughtOrUsedIsNeverLost) {
  const std::string tree = "D_TREE_01";
  BuyDecoration(tree, lawn);
  const int trees = Count(tree), emeralds = Emeralds();
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/stock", "hq/place", "shop/buy", "shop/launch"};
  Select(tree);
  TapRingMenu("Put away");
  const auto& stored = Shop().SelectShopCategoryContext->InventoryDecorationsCount;
  GameDriver::Until([&] { return stored == 1; }, 300);

  PressHud("HUD_HQ/Inventory");
  TapCard(*Shop().InventoryDecorationCategory, tree);
  MoveTo(lawn);
  Confirm();
  GameDriver::Until([&] { return server.RefuseNext.size() == 2 && !GameDriver::IsOpen("WaitingForServer"); }, 300);
  GameDriver::Step(200);
  EXPECT_EQ(Count(tree), trees);
  EXPECT_EQ(stored, 0);

  PressHud("HUD_HQ/Booster");
  TapCard(*Shop().ShopConsumableCategory, "EXP_150P_60M");
  Pay();
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); }, 300);
  AnswerDialog();
  const auto running = Root()->EntityManager->GetComponent<player::ExperienceBoostComponent>(Root()->Player->EntityId);
  GameDriver::Until([&] { return running->BoosterActive(); }, 300);
  EXPECT_EQ(Emeralds(), emeralds - 15);
}

TEST_F(ServedShopStory, WhatComesBackLateComesIntoTheOpenInventory) {
  const std::string tree = "D_TREE_01";
  BuyDecoration(tree, lawn);
  GameDriver::Settle();
  Select(tree);
  TapRingMenu("Put away");
  PressHud("HUD_HQ/Inventory");
  TapCard(*Shop().InventoryDecorationCategory, tree);
  MoveTo(lawn);
  server.FramesToAnswer = 3000;
  Confirm();
  PressHud("HUD_HQ/Inventory");
  GameDriver::Settle();
  Ui::Tap("Stock/Row/Decoration");
  const auto& list = *Shop().InventoryDecorationCategory;
  GameDriver::Until([&] { return list.IsEmpty.Get(); }, 200);
  server.RefusalCode = "1";
  server.RefuseNext = {"hq/place"};
  server.FramesToAnswer = 1;
  GameDriver::Until([&] { return !list.IsEmpty; }, 600);
  EXPECT_EQ(list.Items.GetCount(), 1);
  EXPECT_EQ(list.Items[0]->TypeId, tree);
}

TEST_F(ServedShopStory, AnAntennaThatWasRefusedIsStillSold) {
  const std::string antenna = "D_ANTENNA_01";
  GameDriver::Kill();
  for (auto& [id, construction] : server.Rules->State.Constructions.Constructions)
    if (construction.TypeId == "B_HQ") construction.Level = 2;
  server.Rules->Save();
  Enter();
  const auto provoked = ExpectLogged("Refused on purpose");
  server.RefuseNext = {"hq/build"};
  Choose(antenna, 2500, lawn);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([&] { return Count(antenna) == 0; }, 60);
  GameDriver::Settle();
  EXPECT_TRUE(Article(*Shop().ShopBuildingCategory, antenna));
}

TEST_F(ServedShopStory, ACallBeforeTheLastOneIsAnsweredUsesAnother) {
  GameDriver::Kill();
  for (int i = 0; i < 2; ++i) server.Rules->Inventory->AddItem("S_CAR_LH_FREE", 1);
  server.Rules->Save();
  Enter();
  server.FramesToAnswer = 60;
  for (int i = 0; i < 2; ++i) Send(inventory::InventoryAction::UseSpezialCar, std::string("S_CAR_LH"));
  for (int i = 0; i < 2; ++i) inventory::InventorySystem::Instance->BeginCall("S_CAR_LH");
  for (int i = 0; i < 2; ++i) inventory::InventorySystem::Instance->SpendCall("S_CAR_LH");
  server.FramesToAnswer = 1;
  GameDriver::Settle();
  EXPECT_EQ(std::ranges::count(server.Endpoints, "shop/launch"), 2);
  EXPECT_FALSE(GameDriver::IsOpen("Information")) << "none is refused";
}

TEST_F(ServedShopStory, ACrashCostsNoCallWhoseWorkWasNotDone) {
  const auto count = [] { return inventory::InventorySystem::Instance->FindStored("S_CAR_LH_FREE").Amount; };
  const int calls = count();
  ASSERT_GT(calls, 0);
  for (const bool isOver : {false, true}) {
    Send(inventory::InventoryAction::UseSpezialCar, std::string("S_CAR_LH"));
    inventory::InventorySystem::Instance->BeginCall("S_CAR_LH");
    if (isOver) Send(operations::RealTimeEventStartStopEvent::CleanUp);
    GameDriver::Settle();
    GameDriver::Kill();
    Enter();
    EXPECT_EQ(count(), calls - isOver);
  }
}

// The server's list may be older than the last use of an item.
TEST_F(ServedShopStory, AStartedBoosterStaysOutOfTheInventory) {
  const std::string booster = "EXP_150P_60M";
  GameDriver::Kill();
  server.Rules->Inventory->AddItem(booster, 1);
  server.Rules->Save();
  Enter();
  const auto stored = inventory::InventorySystem::Instance->FindStored(booster);
  ASSERT_EQ(stored.Amount, 1);
  server.FramesToAnswer = 100000;
  Send(inventory::InventoryAction::UpdateInventory);
  GameDriver::Step(10);
  Send(inventory::InventoryAction::Use, int(stored.EntityId));
  server.FramesToAnswer = 1;
  GameDriver::Settle();
  EXPECT_EQ(std::ranges::count(server.Endpoints, "shop/launch"), 1);
  EXPECT_EQ(inventory::InventorySystem::Instance->FindStored(booster).Amount, 0);
}

TEST_F(ShopStoryTest, BoughtHelicopterCallsWaitInTheInventoryForAnOperation) {
  const int free = Shop().InventoryItemsCount;
  PressHud("HUD_HQ/Booster");
  TapCard(*Shop().ShopConsumableCategory, "S_CAR_LH_5");
  Pay();
  PressHud("Shop/Close");
  PressHud("HUD_HQ/Inventory");
  EXPECT_EQ(Shop().InventoryItemsCount, free + 5);
  TapCard(*Shop().InventoryConsumableCategory, "S_CAR_LH_5");
  EXPECT_EQ(Ui::Text("Action/Use"), "During an operation");
  GameDriver::Settle();
  GameDriver::Picture("shop-stored-calls");
  EXPECT_EQ(Shop().InventoryItemsCount, free + 5);
}

TEST_F(ShopStoryTest, OfTwoHelicoptersTheOneThatWasPaidForComesBackUnused) {
  PressHud("HUD_HQ/Booster");
  TapCard(*Shop().ShopConsumableCategory, "S_CAR_LH_5");
  Pay();
  const auto count = [](const std::string& typeId) { return inventory::InventorySystem::Instance->FindStored(typeId).Amount; };
  while (count("S_CAR_LH_FREE") > 0) Send(inventory::InventoryAction::UseSpezialCar, std::string("S_CAR_LH"));
  Send(inventory::InventoryAction::UseSpezialCar, std::string("S_CAR_LH"));
  EXPECT_EQ(count("S_CAR_LH"), 4);
  Send(operations::RealTimeOperationEvent::UnitCalledBack, std::string("S_CAR_LH"));
  EXPECT_EQ(count("S_CAR_LH"), 5);
  EXPECT_EQ(count("S_CAR_LH_FREE"), 0);
}

class HelicopterShopTest : public ShopStoryTest {
 protected:
  void SetUp() override { GameDriver::StartOperation("001_E"); }
};

TEST_F(HelicopterShopTest, AwayFromTheHqTheShopSellsOnlyWhatIsOfUseThere) {
  const auto isLocked = [](const char* flights) { return Article(*Shop().ShopConsumableCategory, flights)->LockedByProgress.Get(); };
  for (int i = 0; i < 3; ++i) Send(operations::RealTimeOperationEvent::SpecialCarCalling, std::string("S_CAR_LH"));
  Send(ui::MenuBarUIEvent::InventoryButtonClicked);
  GameDriver::Settle();
  GameDriver::Picture("shop-stock-in-operation");
  EXPECT_TRUE(Shop().InventoryConsumableCategory->IsActive);
  PressHud("Stock/Shop");
  GameDriver::Settle();
  GameDriver::Picture("shop-in-operation");
  EXPECT_TRUE(Shop().ShopConsumableCategory->IsActive);
  EXPECT_TRUE(isLocked("S_CAR_LH_5")) << "three flights are all that an operation allows";
  EXPECT_FALSE(isLocked("S_CAR_RH_5"));
}

TEST_F(HelicopterShopTest, ACallIsSpentByATapOnAFireAndPutsItOut) {
  const auto& panel = *Root()->RealTime->AlertingContext;
  const int freeCalls = panel.FireHeli->Count;
  Send(ui::MenuBarUIEvent::RealTimeOperationShopButtonClicked);
  GameDriver::Settle();
  TapCard(*Shop().ShopConsumableCategory, "S_CAR_LH_5");
  Pay();
  PressHud("Shop/Close");

  const auto fire = OperationPlayer::Find("Container_01");
  Send(ui::MenuBarUIEvent::InventoryButtonClicked);
  GameDriver::Settle();
  GameDriver::Picture("shop-stored-calls-in-operation");
  TapCard(*Shop().InventoryConsumableCategory, "S_CAR_LH_5");
  ASSERT_TRUE(OperationPlayer::Tap(fire));
  GameDriver::Until([&] { return panel.FireHeli->Count == freeCalls + 4; }, 60);
  GameDriver::Until([&] { return !fire->IsBurning(); });
}

}  // namespace vantor::test
