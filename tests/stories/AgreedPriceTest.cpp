#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/ServerBackend.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Shop/Systems/ShopSystem.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

// The player has two devices. Whatever he does on the other one, this one pays no more than he has agreed to.
struct AgreedPriceTest : PlacingFixture {
  static constexpr const char *hq = "B_HQ", *depot = "B_DEPOT_F_CAR_RW", *tree = "D_TREE_01";

  static auto& ServerState() { return Server().State; }
  static auto& OnServer(const std::string& typeId) {
    auto& all = ServerState().Constructions.Constructions;
    return std::ranges::find(all, typeId, [](const auto& entry) { return entry.second.TypeId; })->second;
  }
  static int CountOnServer(const std::string& typeId) {
    const auto isIt = [&](const auto& entry) { return entry.second.TypeId == typeId; };
    return static_cast<int>(std::ranges::count_if(ServerState().Constructions.Constructions, isIt));
  }
  static void PlantElsewhere(int trees) {
    auto& onServer = ServerState().Constructions;
    for (int i = 0; i < trees; ++i) {
      auto& planted = onServer.Constructions[onServer.NextConstructionId++];
      planted.TypeId = tree;
      planted.Position = {170 + i, 110};
      planted.Level = 1;
    }
  }
  static void SetBalance(int credits, int emeralds) {
    ServerState().PlayerStatus.Credits = credits;
    ServerState().PlayerStatus.EMeralds = emeralds;
    Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
    GameDriver::Settle();
  }
  static void TakeUp(const std::string& typeId, Vector2I place) {
    const int before = Count(typeId);
    const auto click = New<shop::ShopItemClickedData>();
    click->EntityId = shop::ShopSystem::Instance->GetShopItemEntityIdByTypeId(typeId);
    Send(shop::ShopUIEvent::ShopItemClicked, click);
    GameDriver::Until([&] { return Count(typeId) > before; }, 60);
    const auto change = New<positioning::ChangePositionData>();
    change->Position = place;
    Send(positioning::PositioningAction::ChangePosition, change);
  }
  static void Place(const std::string& typeId, Vector2I place) {
    TakeUp(typeId, place);
    Send(BuildingContextMenuEvent::OnBuildConfirm);
  }
  static void AskToUpgradeHq() {
    Select(hq);
    TapRingMenu("Upgrade");
    Press("UpgradeConstruction/Dialog/Frame/Content/Confirm");
  }
  static void ExpectRefusal(const std::string& reason) {
    GameDriver::Until([] { return GameDriver::IsOpen("Information"); }, 300);
    GameDriver::Settle();
    EXPECT_EQ(GameDriver::Read("Text", "Information"), Value(reason));
    GameDriver::Picture("dearer");
    Press("Okay");
    EXPECT_EQ(Credits(), ServerState().PlayerStatus.Credits);
    EXPECT_EQ(Emeralds(), ServerState().PlayerStatus.EMeralds);
  }

  GameServer server;
};

TEST_F(AgreedPriceTest, ToFinishIsNotToFinishTheNextUpgradeToo) {
  Earn(10000, 10000);
  Upgrade(*Find(hq));
  const int emeralds = Emeralds();
  Select(hq);
  TapRingMenu("Finish");
  auto& building = OnServer(hq);
  building.Level = 2;
  building.ReadyAt = Server().GetMilliseconds() + 3'600'000;
  Press("Buttons/Pay");
  ExpectRefusal("Error.DoneElsewhere");
  EXPECT_EQ(Emeralds(), emeralds);
  EXPECT_EQ(Find(hq)->Level, 2);
  EXPECT_NEAR(Find(hq)->UpgradeTime, 3600, 10);
}

TEST_F(AgreedPriceTest, ToFinishABuildIsNotToFinishItsFirstUpgrade) {
  Place(depot, {165, 115});
  GameDriver::Until([] { return Count(depot) == 2 && Find(depot)->BuildTime > 0; });
  const int emeralds = Emeralds();
  Select(depot);
  TapRingMenu("Finish");
  auto& building = ServerState().Constructions.Constructions.at(Find(depot)->GetConstructionId());
  building.Level = 1;
  building.ReadyAt = Server().GetMilliseconds() + 3'600'000;
  Press("Buttons/Pay");
  ExpectRefusal("Error.DoneElsewhere");
  EXPECT_EQ(Emeralds(), emeralds);
  EXPECT_EQ(Find(depot)->Level, 1);
}

TEST_F(AgreedPriceTest, EmeraldsForAFewCreditsAreNotThoseForAllOfThem) {
  Earn(0, 100);
  Send(player::PlayerAction::UpdateExperience);
  GameDriver::Until([] { return Ui::IsShown("LevelUpInfo"); }, 60);
  GameDriver::Until([] { return !Ui::IsShown("LevelUpInfo"); }, 200);
  SetBalance(1950, 100);
  AskToUpgradeHq();
  GameDriver::Picture("few-credits-missing");
  ServerState().PlayerStatus.Credits = 0;
  Press("Buttons/Pay");
  ExpectRefusal("Shop.PriceIsHigher");
  EXPECT_EQ(Emeralds(), 100);
  EXPECT_EQ(Find(hq)->UpgradeTime, 0);

  AskToUpgradeHq();
  const int price = GameDriver::Read("Emeralds", "InsufficientCredits").As<int>();
  Press("Buttons/Pay");
  GameDriver::Until([] { return Find(hq)->UpgradeTime > 0; }, 300);
  GameDriver::Settle();
  EXPECT_EQ(Emeralds(), 100 - price) << "by now he knows";
  EXPECT_EQ(Emeralds(), ServerState().PlayerStatus.EMeralds);
}

TEST_F(AgreedPriceTest, ATreeCostsWhatTheShopHasSaid) {
  PlantElsewhere(20);
  Place(tree, {165, 115});
  ExpectRefusal("Shop.PriceIsHigher");
  EXPECT_EQ(Count(tree), 0);
  EXPECT_EQ(Credits(), 4000);
  Place(tree, {165, 115});
  GameDriver::Settle();
  EXPECT_EQ(Credits(), 4000 - 300) << "by now, the shop knows the others";
  EXPECT_EQ(CountOnServer(tree), 21);
}

TEST_F(AgreedPriceTest, WhatIsTakenUpBeforeThatIsKnownCostsNoMoreThanItsCardSaid) {
  PlantElsewhere(20);
  server.FramesToAnswer = 1'000'000;
  Place(tree, {165, 115});
  Place(tree, {167, 115});
  TakeUp(tree, {169, 115});
  server.FramesToAnswer = 1;
  ExpectRefusal("Shop.PriceIsHigher");
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  ExpectRefusal("Shop.PriceIsHigher");
  EXPECT_EQ(Credits(), 4000);
  Place(tree, {165, 115});
  GameDriver::Settle();
  EXPECT_EQ(Credits(), 4000 - 300) << "the others are counted once";
}

// What he buys makes room for what he collects then.
TEST_F(AgreedPriceTest, TheServerHearsOfAPurchaseBeforeWhateverThePlayerDoesNext) {
  PassTime(3600);
  SetBalance(GetBackend()->HqLevel->GetTotalMaxCredits(), 0);
  server.FramesToAnswer = 15;
  Place("D_FLAG_03", {165, 115});
  const int left = Credits();
  GameDriver::Step(4);
  Find(depot)->OnCollectRewards();
  GameDriver::Step(4);
  const int shown = Credits();
  EXPECT_GT(shown, left);
  GameDriver::Step(300);
  EXPECT_EQ(Credits(), shown);
  EXPECT_EQ(ServerState().PlayerStatus.Credits, shown);
}

TEST_F(AgreedPriceTest, NobodyIsBotheredWhoHasOneDevice) {
  server.FramesToAnswer = 40;
  for (int i = 0; i < 5; ++i) Place(tree, {165 + 2 * (i % 3), 115 + 2 * (i / 3)});
  GameDriver::Until([] { return CountOnServer(tree) == 5; });
  server.FramesToAnswer = 1;
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
  EXPECT_EQ(Credits(), 4000 - 100 - 110 - 120 - 130 - 140);
  EXPECT_EQ(Credits(), ServerState().PlayerStatus.Credits);
}

TEST_F(AgreedPriceTest, ALostAnswerToTheQuestionCostsNothingButTime) {
  const auto lost = ExpectLogged("504");
  server.LoseNextAnswer = {"hq/get"};
  Place(tree, {165, 115});
  GameDriver::Until([] { return CountOnServer(tree) == 1; }, 600);
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("FatalError"));
  EXPECT_EQ(Count(tree), 1);
  EXPECT_EQ(Credits(), 3900);
}

TEST_F(AgreedPriceTest, WhatIsBoughtWithoutALineIsTakenBackTogether) {
  constexpr int framesToGiveUp = 110 * 30;
  const auto lost = ExpectLogged::Maybe("");
  server.Http.SetReachable(false);
  for (const int x : {165, 167, 169}) Place(tree, {x, 115});
  EXPECT_EQ(Count(tree), 3);
  GameDriver::Step(framesToGiveUp);
  EXPECT_EQ(Count(tree), 0);
  server.Http.SetReachable(true);
  GameDriver::Until([] { return Credits() == 4000; }, 600);
}

TEST_F(AgreedPriceTest, WhatWasSentBeforeALateAnswerIsNotTakenForAnotherDevices) {
  const auto lost = ExpectLogged("504");
  server.LoseNextAnswer = {"hq/get"};
  server.FramesToAnswer = 5;
  Place(tree, {165, 115});
  GameDriver::Step(3);  // the question has left
  GameDriver::PutAside(3);
  GameDriver::Until([] { return CountOnServer(tree) == 1; }, 600);
  GameDriver::Until([this] { return std::ranges::count(server.Endpoints, "hq/get") > 2; }, 600);
  GameDriver::Settle();
  Place(tree, {167, 115});
  EXPECT_EQ(Credits(), 3900 - 110);
}

TEST_F(AgreedPriceTest, WhatIsPutAwayStillMakesTheNextOneDearer) {
  Place(tree, {165, 115});
  GameDriver::Settle();
  server.FramesToAnswer = 1'000'000;
  Send(inventory::InventoryAction::Store, Find(tree)->EntityId.Get());
  Place(tree, {167, 115});
  server.FramesToAnswer = 1;
  GameDriver::Until([] { return CountOnServer(tree) == 2; });
  GameDriver::Settle();
  EXPECT_EQ(Credits(), 4000 - 100 - 110);
}

TEST_F(AgreedPriceTest, ARowThatHasUsedUpTheStockGoesOnAtTheSamePrice) {
  const std::string hedge = "D_HEDGE_LONG_01";
  Place(hedge, {165, 115});
  Send(BuildingContextMenuEvent::OnBuildAbort);  // the next piece
  GameDriver::Settle();
  Send(inventory::InventoryAction::Store, Find(hedge)->EntityId.Get());
  GameDriver::Settle();
  Place(hedge, {165, 115});
  GameDriver::Until([&] { return Count(hedge) == 2; }, 60);
  server.FramesToAnswer = 1'000'000;
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  EXPECT_EQ(Credits(), 4000 - 30 - 31);
}

// The balance that the server knows meanwhile is higher.
TEST_F(AgreedPriceTest, WhatIsPaidForIsNotSpentAgainWhileTheServerIsAskedForThePrice) {
  server.FramesToAnswer = 30;
  Place(tree, {165, 115});
  for (int frame = 0; frame < 300; ++frame) {
    if (frame % 10 == 0) Events()->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
    GameDriver::Step();
    ASSERT_EQ(Credits(), 3900) << frame;
  }
}

TEST_F(AgreedPriceTest, WhatWasBoughtIsThereThoughTheGameEndsBeforeThePriceIsKnown) {
  for (const bool isQuit : {false, true}) {
    server.FramesToAnswer = 1'000'000;
    Place(tree, {165, isQuit ? 117 : 115});
    GameDriver::Step(5);
    backend::ServerBackend::SecondsToFinish = 1;
    isQuit ? GameDriver::Restart() : GameDriver::PutAside(3);
    backend::ServerBackend::SecondsToFinish = 0;
    server.FramesToAnswer = 1;
    GameDriver::ReachHq();
    GameDriver::Until([=] { return CountOnServer(tree) == (isQuit ? 2 : 1); }, 100);
  }
}

}  // namespace vantor::test
