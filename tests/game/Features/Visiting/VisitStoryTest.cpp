#include "game/Backend/Achievements/ConditionTypes.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/Conditions/Components/ConditionComponents.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "tests/game/Features/AutoMissions/ErrandFixture.h"

namespace vantor::test {

struct VisitStoryTest : ErrandFixture {
  static auto& LevelOf(const ConstructionContext& construction) {
    return *Root()->EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(construction.EntityId);
  }
};

TEST_F(VisitStoryTest, TheOwnHqComesBackAsItWasLeftAndTheHostsChangesNothing) {
  Offer({ambulanceErrand});
  SendOut(ambulanceErrand);
  Ui::Press("Escape");
  GameDriver::Settle();
  const int ambulancesAtHome = Find("B_DEPOT_R_CAR_RW")->UnitsInDepot;
  Earn(50000, 1000);
  Upgrade(*Find("B_HQ"));
  PassTime(45);
  GameDriver::Until([] { return Find("B_HQ")->WasUpgraded.Get(); }, 60);

  const auto name = GameDriver::Read("Player.Name");
  Visit(102);
  EXPECT_NE(GameDriver::Read("Player.Name"), name);
  EXPECT_EQ(Value(player::GetPlayerComponent<player::PlayerNameComponent>()->Name), name);
  EXPECT_EQ(GameDriver::Read("Player.ViewCurrentExperience"), GameDriver::Read("Player.CurrentExperience"));
  const auto hosts = Find("B_DEPOT_F_CAR_RW");
  const int hostsLevel = hosts->Level;
  LevelOf(*hosts).FinishedTimestamp = ServerTime::UnixMilliTimestamp() + 1000;
  GameDriver::Until([&] { return hosts->Level == hostsLevel + 1; }, 90);
  GameDriver::Settle();
  EXPECT_FALSE(hosts->WasUpgraded);
  GoHome();
  EXPECT_EQ(GameDriver::Read("Player.Name"), name);
  EXPECT_TRUE(Find("B_HQ")->WasUpgraded);
  EXPECT_EQ(Find("B_DEPOT_R_CAR_RW")->UnitsInDepot, ambulancesAtHome);
}

TEST_F(VisitStoryTest, WhatIsFinishedMeanwhileGetsItsStarOnTheWayHome) {
  Earn(50000, 1000);
  Upgrade(*Find("B_HQ"));
  Send(visiting::VisitPlayerAction::VisitPlayer, New<visiting::VisitPlayerData>(102));
  GameDriver::Until([] { return Ui::IsShown("PlayerCard"); }, 60);
  GameDriver::Picture("visit-loading");
  ArriveAt("HUD_VisitingHQ/Home");
  PassTime(45);
  GoHome();
  EXPECT_EQ(Find("B_HQ")->Level, 2);
  EXPECT_TRUE(Find("B_HQ")->WasUpgraded);
}

TEST_F(VisitStoryTest, WhatWasReachedStaysReached) {
  const std::string tree = "D_TREE_01";
  const auto countDecorations = [] {
    auto& entities = *Root()->EntityManager;
    int most = 0;
    for (const int id : entities.EntitiesWithComponent<conditions::ConditionComponent>()) {
      const auto& condition = *entities.GetComponent<conditions::ConditionComponent>(id);
      if (condition.ConditionType == backend::achievements::ConditionTypes::MaxDecorationsPlaced)
        most = std::max(most, condition.CurrentValue);
    }
    return most;
  };
  const int before = countDecorations();
  Choose(tree, 100, {165, 115});
  Send(BuildingContextMenuEvent::OnBuildConfirm);
  GameDriver::Settle();
  EXPECT_EQ(countDecorations(), before + 1);
  Send(inventory::InventoryAction::Store, Find(tree)->EntityId.Get());
  GameDriver::Settle();
  Visit(102);
  GoHome();
  EXPECT_EQ(countDecorations(), before + 1);
}

TEST_F(VisitStoryTest, WhatTheHostHasStoredIsNotOnHisMap) {
  const std::string depot = "B_DEPOT_F_CAR_RW";
  for (auto& [id, construction] : Server().State.Constructions.Constructions) construction.IsInventory |= construction.TypeId == depot;
  Visit(GetBackend()->PlayerId);
  EXPECT_TRUE(Find("B_HQ"));
  EXPECT_FALSE(Find(depot));
}

TEST_F(VisitStoryTest, AVisitChangesNoProgress) {
  const auto readProgress = [] {
    std::map<int, std::pair<std::string, int>> progress;
    auto& entities = *Root()->EntityManager;
    for (const int id : entities.EntitiesWithComponent<conditions::ConditionComponent>()) {
      const auto& condition = *entities.GetComponent<conditions::ConditionComponent>(id);
      progress[id] = {condition.ConditionType, condition.CurrentValue};
    }
    return progress;
  };
  Earn(50000, 1000);
  GameDriver::Settle();
  const auto before = readProgress();
  Visit(109);
  GoHome();
  EXPECT_THAT(readProgress(), testing::ContainerEq(before));
}

struct AchievementCounter : Object {
  int Reached = 0;
  void OnReached() { ++Reached; }
};

TEST_F(VisitStoryTest, WhatTheHostHasBuiltIsNoAchievementOfThePlayer) {
  const auto counter = New<AchievementCounter>();
  Events()->RegisterListener({achievements::AchievementEvent::AchievementReached, counter.Get(), &AchievementCounter::OnReached});
  Visit(109);
  GoHome();
  GameDriver::Settle();
  EXPECT_EQ(counter->Reached, 0);
}

TEST_F(VisitStoryTest, ALevelThatIsReachedDuringAVisitCountsAtHome) {
  const auto counter = New<AchievementCounter>();
  Events()->RegisterListener({achievements::AchievementEvent::AchievementReached, counter.Get(), &AchievementCounter::OnReached});
  Visit(102);
  Earn(0, 600);
  GoHome();
  GameDriver::Settle();
  const int level = GameDriver::Read("Player.Level").As<int>();
  EXPECT_GE(level, 3);
  EXPECT_EQ(counter->Reached, 1);
  auto& entities = *Root()->EntityManager;
  for (const int id : entities.EntitiesWithComponent<locking::LockedByPlayerLevelComponent>()) {
    const auto& condition = *entities.GetComponent<locking::LockedByPlayerLevelComponent>(id);
    EXPECT_EQ(condition.IsFulfilled, condition.RequiredLevel <= level) << condition.RequiredLevel;
  }
}

}  // namespace vantor::test
