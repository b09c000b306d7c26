#include "game/Backend/Constructions/ServerConstruction.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::demolishing {

using test::GameDriver;
using test::Ui;

struct ClearingStoryTest : test::PlacingFixture {
  static void RaiseHq(int level) {
    Earn(50000, 1000);
    const auto hq = Find("B_HQ");
    while (hq->Level < level) {
      Upgrade(*hq);
      PassTime(static_cast<int>(hq->UpgradeTime) + 1);
    }
  }
  static void Clear(const std::string& typeId) {
    Select(typeId);
    GameDriver::Picture("clearing");
    Ui::Tap("ConfirmDemolish/Dialog/Frame/Content/Buttons/Confirm");
    GameDriver::Until([&] { return Find(typeId)->Demolish->Demolishing.Get(); }, 200);  // an achievement's pop-up pauses play
    GameDriver::Settle();
  }
  static std::string GetObstacle() { return Ui::Text("ConfirmDemolish/Dialog/Frame/Content/Obstacle"); }
  static Value CountAreas() { return GameDriver::Read("Player.ConstructionAreas.UnlockedAreasCount"); }
};

TEST_F(ClearingStoryTest, AnAreaIsPaidForClearedAndOpensTheNext) {
  RaiseHq(3);
  Select("CA_04");
  GameDriver::Picture("clearing-blocked");
  EXPECT_EQ(GetObstacle(), "Clear an area beside it first.");
  Ui::Tap("ConfirmDemolish/Dialog/Frame/Content/Buttons/Later");
  GameDriver::Settle();
  const int credits = Credits();
  Clear("CA_01");
  EXPECT_EQ(Credits(), credits - 3000);

  GameDriver::Picture("clearing-begun");

  // What was paid for goes on while nobody plays.
  GameDriver::Kill();
  GameDriver::MoveClock(60);
  Enter();
  EXPECT_TRUE(Find("CA_01")->Demolish->Demolishing);
  EXPECT_EQ(CountAreas(), Value(0));
  PassTime(61);
  EXPECT_FALSE(Find("CA_01"));
  EXPECT_EQ(CountAreas(), Value(1));
  EXPECT_TRUE(Find("CA_04")->Demolish->IsAdjacentToBuildableArea);
}

TEST_F(ClearingStoryTest, WhatIsClearedDuringAnOperationLeavesTheDepotsConnected) {
  RaiseHq(2);
  Clear("CA_01");
  GameDriver::StartOperation("001_E");
  PassTime(121);
  GameDriver::Until([] { return !Find("CA_01"); }, 300);
  GameDriver::Settle();
  EXPECT_FALSE(Find("B_DEPOT_F_CAR_RW")->NotConnectedToExit);
}

TEST_F(ClearingStoryTest, EmeraldsFinishAtOnce) {
  RaiseHq(2);
  Clear("CA_01");
  Select("CA_01");
  GameDriver::Picture("clearing-finish");
  Ui::Tap("ConfirmEmeraldsAction/Dialog/Frame/Content/Buttons/Pay");
  GameDriver::Until([] { return !Find("CA_01"); }, 60);
  GameDriver::Settle();
  EXPECT_EQ(GameDriver::Read("RescueBase.Region.EMeralds"), Value(48));
}

TEST_F(ClearingStoryTest, NobodyPaysToFinishWhatHasEnded) {
  RaiseHq(2);
  Clear("CA_01");
  Select("CA_01");
  GameDriver::Until([] { return Ui::IsShown("ConfirmEmeraldsAction"); });
  PassTime(121);
  GameDriver::Until([] { return !Find("CA_01") && !Ui::IsShown("ConfirmEmeraldsAction"); }, 60);
  EXPECT_EQ(GameDriver::Read("RescueBase.Region.EMeralds"), Value(50));
}

TEST_F(ClearingStoryTest, ASmallHqClearsNothing) {
  GameDriver::TapGround(constructions::MapContext::CalculateBuildingWorldPosition(*Find("CA_02")));
  GameDriver::Settle();
  EXPECT_EQ(GetObstacle(), "Your headquarters must reach level 2 first.");
  Ui::Tap("ConfirmDemolish/Dialog/Frame/Content/Buttons/Confirm");
  EXPECT_TRUE(Ui::IsShown("ConfirmDemolish"));
}

TEST_F(ClearingStoryTest, WhatIsClearedDuringAVisitCounts) {
  RaiseHq(2);
  Clear("CA_01");
  auto own = New<visiting::PlayerLeftData>();
  for (const auto& construction : Map().Constructions) {
    if (construction->TypeId.Get() == "CA_01") continue;
    auto& stored = *own->Constructions.emplace_back(New<backend::constructions::ServerConstruction>());
    stored.ServerId = construction->GetConstructionId();
    stored.TypeId = construction->TypeId;
    stored.Position = construction->Position;
    stored.Level = construction->Level;
  }
  visiting::Visit::IsOn = true;
  Send(visiting::VisitPlayerEvent::VisitingPlayer);
  Send(visiting::VisitedPlayerEvent::ConstructionSystem, New<visiting::PlayerVisitedData>());
  visiting::Visit::IsOn = false;
  Send(visiting::VisitPlayerEvent::LeavingPlayer);
  Send(visiting::LeftPlayerEvent::ConstructionSystem, own);
  GameDriver::Until([] { return CountAreas() == Value(1); }, 300);
}

// The client believes that there is enough money, the server knows better.
TEST_F(ClearingStoryTest, WhatTheServerRefusesIsNotPaid) {
  if (test::GameServer::Current)
    GTEST_SKIP() << "It takes the credits away behind the back of the game, which only the offline server can.";
  RaiseHq(2);
  Server().State.PlayerStatus.Credits = 100;
  Select("CA_01");
  Ui::Tap("ConfirmDemolish/Dialog/Frame/Content/Buttons/Confirm");
  GameDriver::Until([] { return Ui::IsShown("Information"); }, 60);
  GameDriver::Restart();
  GameDriver::ReachHq();
  EXPECT_EQ(Credits(), 100);
  EXPECT_TRUE(Find("CA_01"));
}

TEST_F(ClearingStoryTest, WhatAnotherDeviceClearsIsExplainedAndNotPaidTwice) {
  RaiseHq(2);
  auto& area = Server().State.Constructions.Constructions.at(Find("CA_01")->GetConstructionId());
  area.Demolishing = true;
  area.ReadyAt = Server().GetMilliseconds() + 60'000;
  const int credits = Credits();
  Select("CA_01");
  Ui::Tap("ConfirmDemolish/Dialog/Frame/Content/Buttons/Confirm");
  GameDriver::Until([] { return Ui::IsShown("Information"); }, 60);
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Error.DoneElsewhere"));
  GameDriver::Until([=] { return Credits() == credits; });
}

TEST_F(ClearingStoryTest, AStreetGoesWithoutAQuestion) {
  const int streets = Count("D_STREET_01");
  auto data = New<DemolishData>();
  data->EntityId = Find("D_STREET_01")->EntityId;
  Send(DemolishAction::Demolish, data);
  EXPECT_EQ(Count("D_STREET_01"), streets - 1);
}

TEST_F(ClearingStoryTest, AStreetThatAnotherDeviceHasRemovedStaysAway) {
  const int streets = Count("D_STREET_01");
  const auto street = Find("D_STREET_01");
  Server().State.Constructions.Constructions.erase(street->GetConstructionId());
  auto data = New<DemolishData>();
  data->EntityId = street->EntityId;
  Send(DemolishAction::Demolish, data);
  GameDriver::Until([] { return Ui::IsShown("Information"); }, 60);
  GameDriver::Settle();
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Error.DoneElsewhere"));
  EXPECT_EQ(Count("D_STREET_01"), streets - 1);
}

// Only a server throttles requests.
struct ThrottledClearingStory : ClearingStoryTest {
  test::GameServer server;
};

// However often a question is answered, and the area touched before the server has agreed.
TEST_F(ThrottledClearingStory, AnAreaIsPaidForOnce) {
  RaiseHq(2);
  const int credits = Credits(), emeralds = Emeralds();
  const auto touchArea = [] {
    auto touch = New<selection::ChangeSelectionData>();
    touch->EntityId = Find("CA_01")->EntityId;
    Send(selection::SelectionAction::ChangeSelection, touch);
    GameDriver::Step(30);
  };
  const auto answerHastily = [&](const std::string& window, const std::string& button) {
    touchArea();
    const auto place = Ui::Find(window + "/Dialog/Frame/Content/Buttons/" + button)->GetScreenCentre();
    server.FramesToAnswer = 100000;
    for (int i = 0; i < 6; ++i) Ui::Touch(i % 2 ? TouchPhase::Ended : TouchPhase::Began, place);
    GameDriver::Step(30);
    touchArea();
    EXPECT_FALSE(Ui::IsShown(window));
    EXPECT_FALSE(Find("CA_01")->IsSelected);
    EXPECT_EQ(Credits(), credits - 3000);
    EXPECT_GE(Emeralds(), emeralds - 2);
    server.FramesToAnswer = 1;
    GameDriver::Settle();
  };
  answerHastily("ConfirmDemolish", "Confirm");
  answerHastily("ConfirmEmeraldsAction", "Pay");
  EXPECT_FALSE(Find("CA_01"));
}

TEST_F(ThrottledClearingStory, AStreetIsRemovedInTheEnd) {
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/demolish"};
  auto data = New<DemolishData>();
  data->EntityId = Find("D_STREET_01")->EntityId;
  Send(DemolishAction::Demolish, data);
  GameDriver::Until([&] { return std::ranges::count(server.Endpoints, "hq/demolish") == 2; }, 300);
}

TEST_F(ThrottledClearingStory, AStreetThatMustStayLeadsToTheDepotsAgain) {
  const auto provoked = test::ExpectLogged("refused to demolish");
  const Vector2I mapExit(189, 113);
  const auto& all = Map().Constructions;
  const auto lastPiece = std::ranges::find(all, mapExit, [](const auto& construction) { return construction->Position.Get(); });
  server.RefusalCode = "5";
  server.RefuseNext = {"hq/demolish"};
  auto data = New<DemolishData>();
  data->EntityId = (*lastPiece)->EntityId;
  Send(DemolishAction::Demolish, data);
  EXPECT_TRUE(Find("B_DEPOT_F_CAR_RW")->NotConnectedToExit);
  GameDriver::Until([] { return Ui::IsShown("Information"); }, 300);
  GameDriver::Settle();
  EXPECT_FALSE(Find("B_DEPOT_F_CAR_RW")->NotConnectedToExit);
}

TEST_F(ThrottledClearingStory, AnAreaIsClearedInTheEnd) {
  RaiseHq(2);
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/demolish"};
  const int credits = Credits();
  Select("CA_01");
  Ui::Tap("ConfirmDemolish/Dialog/Frame/Content/Buttons/Confirm");
  GameDriver::Until([&] { return Find("CA_01")->Demolish->Demolishing.Get(); }, 300);
  GameDriver::Settle();
  EXPECT_EQ(Credits(), credits - 3000);
}

}  // namespace vantor::demolishing
