#include "game/Features/Constructions/Utils/DescribeConstruction.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::upgrading {

using test::ExpectLogged;
using test::GameDriver;
using test::Ui;

struct UpgradeStoryTest : test::PlacingFixture {
  static void OpenWindow(const std::string& typeId) {
    Select(typeId);
    TapRingMenu("Upgrade");
    GameDriver::Until([] { return Ui::IsShown("UpgradeConstruction"); }, 30);
    GameDriver::Settle();
  }
};

TEST_F(UpgradeStoryTest, TheHqGrowsAndTellsWhatThatBrings) {
  Earn(10000, 100);
  Send(player::PlayerAction::UpdateExperience);
  GameDriver::Until([] { return Ui::IsShown("LevelUpInfo"); }, 60);
  GameDriver::Settle();
  GameDriver::Picture("level-up");
  GameDriver::Until([] { return !Ui::IsShown("LevelUpInfo"); }, 200);
  const std::string arrow = "B_HQ/Footprint/Middle/Signs/Upgradeable";
  Ui::Tap(arrow);
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("ringmenu/Menu/Background/Titles/Title/Name"), "Headquarters");
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown(arrow));
  const int credits = Credits();
  OpenWindow("B_HQ");
  GameDriver::Picture("upgrade-hq");
  EXPECT_EQ(Ui::Text("UpgradeConstruction/Dialog/Frame/Content/Card/Levels"), "From level 1 to 2");
  EXPECT_EQ(Ui::Text("Features/Items/UnlockedFeature/Name"), "Alliance");
  Ui::Tap("UpgradeConstruction/Dialog/Frame/Content/Confirm");
  const auto hq = Find("B_HQ");
  GameDriver::Until([&] { return hq->UpgradeTime > 0 && Credits() != credits; }, 60);
  EXPECT_EQ(Credits(), credits - 2000);

  PassTime(45);
  GameDriver::Until([&] { return hq->WasUpgraded.Get(); }, 60);
  hq->OnUpgradeIconClicked();
  GameDriver::Until([] { return Ui::IsShown("HQLevelUpInfo"); }, 30);
  GameDriver::Settle();
  GameDriver::Picture("hq-level-up");
  EXPECT_EQ(GameDriver::Read("Level", "HQLevelUpInfo"), Value(2));
}

TEST_F(UpgradeStoryTest, ThePlayerHearsOnceThatHeCanUpgradeTheHq) {
  for (const auto& [experience, isNews] : {std::pair(100, true), std::pair(300, false)}) {
    Earn(0, experience);
    Send(player::PlayerAction::UpdateExperience);
    GameDriver::Until([] { return Ui::IsShown("LevelUpInfo"); }, 60);
    EXPECT_EQ(Ui::IsShown("LevelUpInfo/Card/Content/Ready"), isNews) << Ui::Text("LevelUpInfo/Card/Content/Text");
    GameDriver::Picture("level-up-" + std::to_string(experience));
    GameDriver::Until([] { return !Ui::IsShown("LevelUpInfo"); }, 200);
  }
}

TEST_F(UpgradeStoryTest, NothingIsPaidForALevelThatIsNotTheNextOneOnTheServer) {
  Earn(50000, 600);
  Send(player::PlayerAction::UpdateExperience);
  GameDriver::Until([] { return Ui::IsShown("LevelUpInfo"); }, 60);
  GameDriver::Until([] { return !Ui::IsShown("LevelUpInfo"); }, 600);
  auto& constructions = Server().State.Constructions.Constructions;
  auto& hq = std::ranges::find(constructions, "B_HQ", [](const auto& entry) { return entry.second.TypeId; })->second;
  const int credits = Credits();
  const struct {
    int Level, SecondsLeft;
    std::string Reason;
    int ShownLevel;
  } cases[]{{0, 60, "RingMenu.Needs.Work", 1},  // its last work ends a little later there
            {2, 0, "Error.DoneElsewhere", 2}};  // by another device
  for (const auto& [level, secondsLeft, reason, shownLevel] : cases) {
    OpenWindow("B_HQ");
    hq.Level = level;
    hq.ReadyAt = secondsLeft ? Server().GetMilliseconds() + secondsLeft * 1000 : 0;
    Ui::Tap("UpgradeConstruction/Dialog/Frame/Content/Confirm");
    GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
    GameDriver::Settle();
    EXPECT_EQ(GameDriver::Read("Text", "Information"), Value(reason));
    Press("Okay");
    EXPECT_EQ(Find("B_HQ")->Level, shownLevel);
    EXPECT_EQ(Credits(), credits);
  }
}

TEST_F(UpgradeStoryTest, NobodyIsInvitedToAnUpgradeThatHasBegun) {
  Earn(10000, 100);
  Upgrade(*Find("B_HQ"));
  Send(player::PlayerAction::UpdateExperience);
  GameDriver::Until([] { return Ui::IsShown("LevelUpInfo"); }, 60);
  EXPECT_FALSE(Ui::IsShown("LevelUpInfo/Card/Content/Ready"));
  EXPECT_FALSE(Ui::IsShown("LevelUpInfo/Card/Content/Next"));
}

TEST_F(UpgradeStoryTest, AStoredDepotIsPlacedWithItsLevel) {
  const std::string type = "B_DEPOT_F_CAR_RW";
  const auto placed = constructions::DescribeConstruction(type, 1000, {165, 113}, GridRotation::East, 3);
  placed->IsPlacedFromInventory = true;
  Send(constructions::ConstructionAction::AddConstruction, placed);
  GameDriver::Settle();
  EXPECT_EQ(Find(type)->GetConstructionId(), 1000);
  EXPECT_EQ(Find(type)->Level, 3);
}

struct SlowUpgradeStory : UpgradeStoryTest {
  test::GameServer server;
};

TEST_F(SlowUpgradeStory, WhatOneUpgradeCostsIsNoLongerThereForTheNext) {
  Earn(50000, 20000);
  Send(player::PlayerAction::UpdateExperience);
  Upgrade(*Find("B_HQ"));
  PassTime(45);
  GameDriver::Until([] { return Find("B_HQ")->Level == 2 && !Ui::IsShown("LevelUpInfo"); }, 600);
  auto& credits = server.Rules->State.PlayerStatus.Credits;
  credits = Find("B_HQ")->Upgrade->Cost + Find("B_DEPOT_F_CAR_RW")->Upgrade->Cost - 1;
  Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  GameDriver::Settle();
  for (const auto* typeId : {"B_HQ", "B_DEPOT_F_CAR_RW"}) {
    Select(typeId);
    TapRingMenu("Upgrade");
    GameDriver::Until([] { return Ui::IsShown("UpgradeConstruction"); }, 30);
    GameDriver::Step(30);
    server.FramesToAnswer = 100000;
    Ui::Tap("UpgradeConstruction/Dialog/Frame/Content/Confirm");
    GameDriver::Step(30);
  }
  EXPECT_TRUE(Ui::IsShown("InsufficientCredits"));
  server.FramesToAnswer = 1;
  GameDriver::Settle();
  EXPECT_EQ(Credits(), credits);
  EXPECT_GT(credits, 0);
}

TEST_F(SlowUpgradeStory, WhatWasOrderedIsBegunThoughThePlayerHasLeftForAVisit) {
  Earn(10000, 100);
  const auto order = New<UpgradeConstructionData>();
  order->EntityId = Find("B_HQ")->EntityId;
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"hq/get"};
  Send(UpgradeAction::UpgradeConstruction, order);
  GameDriver::Step(30);
  GameDriver::Picture("upgrade-asked");
  EXPECT_TRUE(Ui::IsShown("B_HQ/Footprint/Middle/Signs/Asking"));
  Visit(103);
  GameDriver::Until([&] { return std::ranges::count(server.Endpoints, "hq/upgrade") == 1; }, 600);
  GoHome();
  GameDriver::Until([] { return Find("B_HQ")->UpgradeTime > 0; });
}

TEST_F(SlowUpgradeStory, IsNotOfferedAgainBeforeTheServerHasAnswered) {
  Earn(10000, 100);
  Send(player::PlayerAction::UpdateExperience);
  GameDriver::Settle();
  OpenWindow("B_HQ");
  server.FramesToAnswer = 100000;
  Ui::Tap("UpgradeConstruction/Dialog/Frame/Content/Confirm");
  GameDriver::Step(30);
  Select("B_HQ");
  TapRingMenu("Upgrade");
  GameDriver::Step(30);
  EXPECT_FALSE(Ui::IsShown("UpgradeConstruction"));
  server.FramesToAnswer = 1;
  GameDriver::Until([] { return Find("B_HQ")->UpgradeTime > 0; }, 60);
}

TEST_F(UpgradeStoryTest, MayEndWhileTheBuildingIsMoved) {
  Earn(10000, 100);
  Upgrade(*Find("B_HQ"));
  Select("B_HQ");
  TapRingMenu("Move");
  GameDriver::Until([] { return Ui::IsShown("ringmenu/Menu/Background/Titles/Title"); }, 60);
  const auto getLevel = [] { return Ui::Text("ringmenu/Menu/Background/Titles/Title/Level"); };
  EXPECT_EQ(getLevel(), "Level 1");
  PassTime(45);
  GameDriver::Until([] { return Find("B_HQ")->Level == 2; }, 60);
  GameDriver::Step(2);
  EXPECT_EQ(getLevel(), "Level 2");
}

TEST_F(UpgradeStoryTest, ALockedUpgradeSaysWhatItNeeds) {
  OpenWindow("B_DEPOT_F_CAR_RW");
  GameDriver::Picture("upgrade-locked");
  EXPECT_EQ(Ui::Text("UpgradeConstruction/Dialog/Frame/Content/Locks/HqLevel"), "You need headquarters level 2");
  EXPECT_EQ(Ui::Text("Gains/Depot/Units/Count"), "3 vehicles instead of 2");
  Ui::Tap("UpgradeConstruction/Dialog/Frame/Content/Confirm");
  EXPECT_TRUE(Ui::IsShown("UpgradeConstruction"));
}

TEST_F(UpgradeStoryTest, AnAntennaGrowsToo) {
  Earn(50000, 1000);
  Upgrade(*Find("B_HQ"));
  PassTime(45);
  GameDriver::Until([] { return Find("B_HQ")->WasUpgraded.Get(); }, 60);
  Upgrade(*Find("B_HQ"));
  PassTime(static_cast<int>(Find("B_HQ")->UpgradeTime) + 1);
  GameDriver::Until([] { return Find("B_HQ")->Level == 3; }, 60);
  Choose("D_ANTENNA_01", 2500, {157, 115});
  Send(test::BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Until([] { return Find("D_ANTENNA_01")->BuildTime > 0; }, 60);
  PassTime(31);
  GameDriver::Until([] { return Find("D_ANTENNA_01")->Level == 1; }, 60);

  OpenWindow("D_ANTENNA_01");
  GameDriver::Picture("upgrade-antenna");
  Ui::Tap("UpgradeConstruction/Dialog/Frame/Content/Confirm");
  GameDriver::Until([] { return Find("D_ANTENNA_01")->UpgradeTime > 0; }, 60);
  PassTime(601);
  GameDriver::Until([] { return Find("D_ANTENNA_01")->Level == 2; }, 60);
}

}  // namespace vantor::upgrading
