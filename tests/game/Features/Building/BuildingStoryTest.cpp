#include "engine/Storage/Notifications.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Core/Localization.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Tutorial/Systems/Advice.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::building {

using constructions::ConstructionContext;
using test::GameDriver;
using test::Ui;
using upgrading::UpgradeAction;

struct BuildingStoryTest : test::PlacingFixture {
  static constexpr const char* Depot = "B_DEPOT_F_CAR_RW";
  static constexpr int DepotPrice = 400;

  // Beside the street, until the server has it and it stands on the map.
  static Ptr<ConstructionContext> BuildDepot() {
    Choose(Depot, DepotPrice, {165, 115}, GridRotation::East);
    Send(BuildingContextMenuEvent::OnBuildConfirm);
    GameDriver::Until([] { return Find(Depot)->GetConstructionId() > 0 && Find(Depot)->Level == 0; }, 30);
    return Find(Depot);
  }
};

TEST_F(BuildingStoryTest, ADepotIsPaidAndBuiltAndUpgraded) {
  const auto depot = BuildDepot();
  EXPECT_EQ(Count(Depot), 2);
  EXPECT_EQ(Credits(), 4000 - DepotPrice);
  EXPECT_EQ(depot->Position, Vector2I(165, 115));
  EXPECT_EQ(depot->Rotation, GridRotation::East);
  EXPECT_TRUE(depot->ConnectedToStreet);
  EXPECT_TRUE(depot->BuildOrUpgradeInProgress);
  EXPECT_GT(depot->BuildTime, 5);

  PassTime(10);
  GameDriver::Until([] { return Time::GetScale() > 0; }, 200);  // the depot is an achievement, whose pop-up pauses play
  GameDriver::Settle();
  EXPECT_EQ(depot->Level, 1);
  EXPECT_FALSE(depot->BuildOrUpgradeInProgress);
  PassTime(3600);
  EXPECT_GT(depot->CreditsReward, 0);

  Earn(10000, 10000);
  const auto hq = Find("B_HQ");
  Upgrade(*hq);
  PassTime(45);
  EXPECT_EQ(hq->Level, 2);
  const int credits = Credits();
  Upgrade(*depot);
  EXPECT_LT(Credits(), credits);
  EXPECT_EQ(depot->Level, 1);
  PassTime(40);
  EXPECT_EQ(depot->Level, 2);
}

TEST_F(BuildingStoryTest, EmeraldsFinishABuildAndAnUpgradeAtOnce) {
  const auto emeralds = [] { return GameDriver::Read("RescueBase.Region.EMeralds").As<int>(); };
  const auto depot = BuildDepot();
  Send(BuildAction::FinishBuild, New<core::EntityIdData>(depot->EntityId));
  GameDriver::Settle();
  EXPECT_EQ(depot->Level, 1);
  const int afterBuild = emeralds();
  EXPECT_LT(afterBuild, 50);

  Earn(10000, 10000);
  const auto hq = Find("B_HQ");
  Upgrade(*hq);
  auto upgrade = New<upgrading::FinishUpgradeData>();
  upgrade->EntityId = hq->EntityId;
  Send(UpgradeAction::FinishUpgrade, upgrade);
  GameDriver::Until([&] { return hq->Level == 2 && emeralds() < afterBuild; });
}

struct FirstEngineerStory : BuildingStoryTest, testing::WithParamInterface<bool> {};

TEST_P(FirstEngineerStory, HeIsAnnouncedWhenHisDepotIsReady) {
  const auto countAnnouncements = [] {
    return std::ranges::count_if(Announcements::Get().GetAll(), [](const auto& announcement) {
      const auto advice = As<tutorial::Advice>(announcement);
      return advice && advice->Hint.Id == tutorial::OneTimeHintId::OneTimeHint_FirstEngineer;
    });
  };
  Earn(10000, 10000);
  Upgrade(*Find("B_HQ"));
  PassTime(45);
  Choose("B_DEPOT_T_CAR_IG", 1600, {165, 115}, GridRotation::East);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([] { return Find("B_DEPOT_T_CAR_IG")->GetConstructionId() > 0; });
  GameDriver::Settle();
  EXPECT_EQ(countAnnouncements(), 0);
  const bool isGameClosed = GetParam();
  if (isGameClosed) GameDriver::Kill();
  GameDriver::MoveClock(50);
  if (isGameClosed) Enter();
  GameDriver::Until([] { return Find("B_DEPOT_T_CAR_IG")->WasUpgraded.Get(); });
  GameDriver::Settle();
  EXPECT_EQ(countAnnouncements(), 1);
}

INSTANTIATE_TEST_SUITE_P(InTheGameOrWhileItIsClosed, FirstEngineerStory, testing::Bool());

TEST_F(BuildingStoryTest, AnAntennaHasACountdownAndThenAStar) {
  Earn(10000, 10000);
  Upgrade(*Find("B_HQ"));
  PassTime(45);
  GameDriver::Settle();
  GameDriver::Until([] { return Time::GetScale() > 0; }, 200);  // the achievement's pop-up pauses play
  Choose("D_ANTENNA_01", 2500, {157, 115});
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([] { return Ui::IsShown("Booster/Footprint/Signs/BuildTime"); }, 30);
  GameDriver::Settle();
  GameDriver::Picture("antenna-build");
  EXPECT_THAT(
      Notifications::GetWaiting(),
      testing::Contains(testing::Field(&Notification::Text, testing::StartsWith(Localization::Get("Decoration.D_ANTENNA_01.Name")))));
  PassTime(30);
  GameDriver::Until([] { return Ui::IsShown("Booster/Footprint/Signs/Upgraded/Star"); });
  GameDriver::Picture("antenna-star");
  Ui::Tap("Booster/Footprint/Signs/Upgraded/Star");
  GameDriver::Settle();
  EXPECT_FALSE(Find("D_ANTENNA_01")->WasUpgraded);

  const auto level = Root()->EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(Find("D_ANTENNA_01")->EntityId);
  level->FinishedTimestamp = ServerTime::UnixMilliTimestamp() + 600'000;
  GameDriver::Until([] { return Ui::IsShown("Booster/Footprint/Signs/UpgradeTime"); }, 30);
}

TEST_F(BuildingStoryTest, WhoCannotPayIsAskedAndLosesNothing) {
  Choose(Depot, 4500, {157, 115});
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([&] { return Ui::IsShown("InsufficientCredits"); });
  Ui::Tap("Later");
  GameDriver::Settle();
  EXPECT_EQ(Count(Depot), 1);
  EXPECT_EQ(Credits(), 4000);
}

// The server may refuse what the player could pay: here the HQ is too small.
TEST_F(BuildingStoryTest, WhatTheServerRefusesIsNotPaid) {
  const auto provoked = test::ExpectLogged("Requires construction B_HQ");
  Choose("D_FOUNTAIN_01", 3000, {157, 115});
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([&] { return Ui::IsShown("Information"); });
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Information/Dialog/Frame/Content/Text"), "That did not work. Error 328");
  Ui::Tap("Okay");
  GameDriver::Settle();
  EXPECT_EQ(GameDriver::Read("Block.BlockEverything"), Value(false));
  EXPECT_EQ(Credits(), 4000);
  EXPECT_EQ(Count("D_FOUNTAIN_01"), 0);
}

// Whenever the program dies, the player has either the money or the depot.
TEST_F(BuildingStoryTest, ADepotEarnsWhatItsLevelGivesAndKeepsWhatThereIsNoRoomFor) {
  const auto collect = [] {
    PassTime(24 * 3600);
    GameDriver::Until([] { return Find(Depot)->HasReward && !Find(Depot)->ShowRewards; });
    const int before = Credits();
    Find(Depot)->OnCollectRewards();
    GameDriver::Settle();  // a server that pays another sum than was assumed makes the game log an error
    return Credits() - before;
  };
  Choose(Depot, DepotPrice, {155, 117});
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([] { return Find(Depot)->BuildTime > 0; });
  GameDriver::Kill();
  Enter();
  const int atFirstLevel = collect();
  EXPECT_GT(atFirstLevel, 0);

  Earn(5000, 400);
  Upgrade(*Find("B_HQ"));
  PassTime(3600);
  Upgrade(*Find(Depot));
  PassTime(3600);
  EXPECT_GT(collect(), atFirstLevel);

  Earn(1'000'000);
  EXPECT_EQ(collect(), 0);
  EXPECT_GT(Find(Depot)->CreditsReward, 0);
}

// The server may end an upgrade up to a second before the game does, and pays the new rate from then on.
TEST_F(BuildingStoryTest, ADepotMayBringMoreThanWasAssumedOnlyAsItsUpgradeEnds) {
  Earn(10000, 10000);
  Upgrade(*Find("B_HQ"));
  const auto first = Find(Depot), second = BuildDepot();
  PassTime(3600);
  Upgrade(*first);
  GameDriver::MoveClock(10);
  Upgrade(*second);
  GameDriver::Until([&] { return first->UpgradeTime < 1; });
  for (const auto& depot : {first, second}) Server().State.Constructions.Constructions.at(depot->GetConstructionId()).ReadyAt = 1;
  first->OnCollectRewards();
  GameDriver::Settle();
  const auto error = test::ExpectLogged("assumed the credit reward wrong");
  second->OnCollectRewards();
  GameDriver::Settle();
}

TEST_F(BuildingStoryTest, AKilledProgramLosesNothing) {
  for (int frames = 0; frames < 5; ++frames) {
    const int money = Credits(), depots = Count(Depot);
    const auto depot = Choose(Depot, DepotPrice, {155 + 6 * frames, 117});
    while (depot->Rotation != GridRotation::South) Send(BuildingContextMenuEvent::OnBuildRotate);  // narrow enough for its neighbours
    Send(BuildingContextMenuEvent::OnBuildConfirm);
    GameDriver::Step(frames);
    GameDriver::Kill();
    Enter();
    const bool isBuilt = Count(Depot) > depots;
    EXPECT_EQ(Credits(), isBuilt ? money - DepotPrice : money) << frames;
    if (frames == 4) EXPECT_TRUE(isBuilt);
  }
  PassTime(10);
  EXPECT_EQ(Find(Depot)->Level, 1);
}

// Only a server throttles requests.
struct ThrottledBuildingStory : BuildingStoryTest {
  test::GameServer server;
};

TEST_F(ThrottledBuildingStory, WhatWasPlacedIsBuiltAndPaidOnceInTheEnd) {
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/build"};
  Choose(Depot, DepotPrice, {165, 115}, GridRotation::East);
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([] { return Count(Depot) == 2 && Find(Depot)->BuildTime > 0; }, 300);
  GameDriver::Settle();
  EXPECT_EQ(Credits(), 4000 - DepotPrice);
}

TEST_F(ThrottledBuildingStory, ABuildIsFinishedInTheEnd) {
  const auto depot = BuildDepot();
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/finish"};
  Send(BuildAction::FinishBuild, New<core::EntityIdData>(depot->EntityId));
  GameDriver::Until([&] { return depot->Level == 1 && !depot->WaitingForFinishBuildServerResponse; }, 300);
  EXPECT_EQ(std::ranges::count(server.Endpoints, "hq/finish"), 2);
}

TEST_F(ThrottledBuildingStory, AnUpgradeIsFinishedInTheEnd) {
  Earn(10000, 10000);
  const auto hq = Find("B_HQ");
  Upgrade(*hq);
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/finish"};
  auto upgrade = New<upgrading::FinishUpgradeData>();
  upgrade->EntityId = hq->EntityId;
  Send(UpgradeAction::FinishUpgrade, upgrade);
  GameDriver::Until([&] { return hq->Level == 2; }, 300);
  EXPECT_EQ(std::ranges::count(server.Endpoints, "hq/finish"), 2);
}

}  // namespace vantor::building
