#include "engine/Storage/Device.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Achievements/Dummy/DummyAchievementOverviewWindowContext.h"
#include "game/Features/Achievements/Platforms/LocalPlatformAchievements.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/Haste.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

using achievements::IPlatformAchievements;
using achievements::PlatformAchievementState;

struct RewardStoryTest : PlacingFixture {
  static constexpr int experienceForLevel3 = 600;

  static void Press(std::string_view button, int taps = 1) {
    GameDriver::Settle();
    const auto place = Ui::Find(button)->GetScreenCentre();
    Ui::Tap(button);
    for (int i = 1; i < taps; ++i) TapInHaste(place);
    GameDriver::Settle();
  }

  static achievements::AchievementsContext& Achievements() { return *Root()->RescueBase->Achievements; }
  static int Badge() { return GameDriver::Read("UI.CollectibleAchievementCount").As<int>(); }
  static int Experience() { return GameDriver::Read("Player.CurrentExperience").As<int>(); }

  static void StartAgain(const std::function<void(backend::mock::MockServer&)>& change = nullptr) {
    GameDriver::Kill();
    const auto server = GameServer::Current ? GameServer::Current->Rules : New<backend::mock::MockServer>();
    if (change) change(*server);
    server->Save();
    Enter();
  }

  static void StartWithCrates(int emeraldsToUnlock) {
    StartAgain([=](auto& server) {
      for (auto* crate : {&server.State.SupplyCrates.Own, &server.State.SupplyCrates.Visited}) {
        crate->Credits = 400;
        crate->EMeraldsCost = emeraldsToUnlock;
      }
    });
  }

  static supplycrate::SupplyCrateContext& Crate() { return *Root()->SupplyCrate; }

  // The crate stands on any street, so it is first moved to one in view.
  static void TapCrate(const std::string& picture) {
    GameDriver::Until([] { return Crate().Available.Get(); }, 60);
    const Vector2I street(173, 115), middle = street + Vector2I(1, 1);
    Send(supplycrate::SupplyCrateEvent::FreeSpawnPositionFound, street);
    GameDriver::Picture(picture);
    GameDriver::TapGround(constructions::GridWorldConverter().ToWorldPosition(middle) + glm::vec3(0, 1, 0));
  }

  static void Collect(const std::string& picture) {
    GameDriver::Until([] { return Ui::IsShown("Open/Collect"); }, 90);
    GameDriver::Settle();
    GameDriver::Picture(picture);
    Press("Open/Collect", 2);
    GameDriver::Picture(picture + "-collected");
    GameDriver::Until([] { return !Crate().Available && !Ui::IsShown("SupplyCrate/Dialog"); }, 90);
  }
};

// --- Achievements

TEST_F(RewardStoryTest, Level3IsAnnouncedAndItsRewardIsPaidOnce) {
  const int badge = Badge();
  Earn(0, experienceForLevel3);
  Send(player::PlayerAction::UpdateCreditsAndExperience, New<currency::UpdateBalanceData>());
  GameDriver::Until([] { return Ui::IsShown("AchievementPopUp"); }, 600);
  const double shownAt = Time::RealNow();
  GameDriver::Step(30);
  GameDriver::Picture("achievement-reached");
  EXPECT_EQ(Time::GetScale(), 0);
  GameDriver::Until([] { return !Ui::IsShown("AchievementPopUp"); }, 120);
  EXPECT_NEAR(Time::RealNow() - shownAt, 3, .3);
  EXPECT_EQ(Badge(), badge + 1);

  const int credits = Credits(), emeralds = Emeralds(), experience = Experience();
  Press("Side/Achievements");
  GameDriver::Picture("achievements");
  Ui::Tap("Next/Claim");
  GameDriver::Until([] { return Ui::IsShown("Collected/Amounts"); });
  GameDriver::Step(20);
  GameDriver::Picture("achievements-collecting");
  EXPECT_EQ(Ui::Text("Amounts/Credits/Number"), "+500");
  GameDriver::Settle();
  const auto expectPaidOnce = [&] {
    EXPECT_EQ(std::tuple(Credits(), Emeralds(), Experience()), std::tuple(credits + 500, emeralds + 5, experience + 50));
    EXPECT_EQ(Achievements().AchievementPoints, 5);
    EXPECT_EQ(Achievements().Achievements[0]->Level, 1);
    EXPECT_EQ(Badge(), badge);
  };
  expectPaidOnce();
  GameDriver::Picture("achievements-claimed");
  StartAgain();
  expectPaidOnce();
  EXPECT_FALSE(Ui::IsShown("AchievementPopUp"));
}

TEST_F(RewardStoryTest, EveryOfferedRewardIsPaid) {
  for (const auto& achievement : Achievements().Achievements) {
    const auto level = achievement->CurrentLevel.Get();
    if (!level || level->Value < level->TargetValue) continue;
    level->ClaimReward();
    GameDriver::Settle();
  }
  EXPECT_EQ(Badge(), 0);
}

TEST_F(RewardStoryTest, WhatWasClaimedOnAnotherDeviceIsNotOfferedAgainAndItsRewardShows) {
  const int badge = Badge(), credits = Credits(), experience = Experience();
  const auto& all = Achievements().Achievements;
  const auto level =
      (*std::ranges::find_if(all, [](const auto& achievement) { return achievement->IsCollectible.Get(); }))->CurrentLevel.Get();
  Server().State.ClaimedAchievements.push_back(constructions::GetTypeId(*Root()->EntityManager, level->EntityId));
  Server().State.PlayerStatus.Credits += 500;
  Server().State.PlayerStatus.Experience += 50;
  level->ClaimReward();
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Error.DoneElsewhere"));
  EXPECT_EQ(Badge(), badge - 1);
  GameDriver::Until([&] { return Credits() == credits + 500 && Experience() == experience + 50; });
}

TEST_F(RewardStoryTest, ARefusedClaimPaysNothingAndCanBeTriedAgain) {
  const int emeralds = Emeralds();
  const auto level = Achievements().Achievements[0]->CurrentLevel.Get();
  const auto refused = ExpectLogged("refused to claim achievement");
  level->ClaimReward();
  GameDriver::Until([&] { return !level->RewardRequestPressed; }, 60);
  GameDriver::Settle();
  EXPECT_THAT(GameDriver::Read("Text", "Information").As<std::string>(), testing::HasSubstr("311-Error"));
  EXPECT_EQ(Achievements().Achievements[0]->Level, 0);
  EXPECT_EQ(Emeralds(), emeralds);
}

TEST_F(RewardStoryTest, AVisitShowsTheOtherPlayersPointsAndLeavesTheOwnProgress) {
  const auto state = [] {
    return std::tuple(Achievements().AchievementPoints.Get(), Achievements().CompletedAchievementsCount.Get(), Badge(),
                      Achievements().Achievements[0]->CurrentLevel->Value.Get());
  };
  const auto own = state();
  Visit(102);
  EXPECT_NE(state(), own);
  EXPECT_EQ(Badge(), 0);
  GoHome();
  EXPECT_EQ(state(), own);
  EXPECT_FALSE(Ui::IsShown("AchievementPopUp"));
}

TEST_F(RewardStoryTest, TheGameServiceHearsOfTheOwnProgressOnly) {
  const auto firstLevel = [] { return *IPlatformAchievements::Instance->Find("player_level_1"); };
  Visit(102);
  GoHome();
  EXPECT_EQ(firstLevel().State, PlatformAchievementState::Revealed);
  EXPECT_EQ(firstLevel().Steps, 33);
  EXPECT_EQ(IPlatformAchievements::Instance->Find("player_level_2")->State, PlatformAchievementState::Hidden);

  Earn(0, experienceForLevel3);
  Send(player::PlayerAction::UpdateCreditsAndExperience, New<currency::UpdateBalanceData>());
  GameDriver::Until([&] { return firstLevel().State == PlatformAchievementState::Unlocked; }, 600);
}

TEST_F(RewardStoryTest, AGameServiceThatNeverAnswersOnlyDelaysTheLoading) {
  struct SilentService : achievements::LocalPlatformAchievements {
    int Loads = 0;
    bool IsConnected() const override { return true; }
    int GetLoadedCount() const override { return 0; }
    void Load() override { ++Loads; }
  };
  const auto service = New<SilentService>();
  IPlatformAchievements::Instance = service;
  GameDriver::Restart();
  GameDriver::ReachHq();
  EXPECT_EQ(service->Loads, 1);

  service->LoadEnded();
  GameDriver::Settle();
  EXPECT_EQ(Achievements().Achievements.GetCount(), 25);
}

TEST_F(RewardStoryTest, TheSampleFillsTheOverview) {
  const auto sample = New<achievements::DummyAchievementOverviewWindowContext>();
  shell::WindowManager::Instance->OpenWindow(sample->WindowId, sample);
  GameDriver::Settle();
  GameDriver::Picture("achievements-sample");
  EXPECT_EQ(Ui::FindAll("Next/Claim").size(), 1);
}

// --- Supply crates

TEST_F(RewardStoryTest, ALockedCrateCostsEmeraldsPaysOnceAndHasASuccessor) {
  StartWithCrates(2);
  const int credits = Credits(), emeralds = Emeralds();
  TapCrate("crate-on-map");
  GameDriver::Settle();
  GameDriver::Picture("crate-locked");
  Press("SupplyCrate/Dialog/Frame/Close");
  EXPECT_FALSE(Crate().Unlocked);

  TapCrate("crate-on-map");
  Press("Locked/Unlock");
  Press("Buttons/Pay", 2);
  Collect("crate-open");
  Send(supplycrate::SupplyCrateEvent::Collect);
  GameDriver::Settle();
  EXPECT_EQ(Credits(), credits + 400);
  EXPECT_EQ(Emeralds(), emeralds - 2);

  constexpr int respawnSeconds = 1800;
  PassTime(respawnSeconds);
  GameDriver::Settle();
  EXPECT_FALSE(Crate().Available);
  Visit(102);
  GoHome();
  EXPECT_TRUE(Crate().Available);
  EXPECT_TRUE(Crate().Owncrate);
}

TEST_F(RewardStoryTest, ACrateComesThoughTheGameWasStartedAgainMeanwhile) {
  StartAgain([](auto& server) { server.State.SupplyCrates.Own.AvailableAt = server.GetSeconds() + 900; });
  EXPECT_FALSE(Crate().Available);
  PassTime(900);
  GameDriver::Until([] { return Crate().Available.Get(); }, 60);
}

TEST_F(RewardStoryTest, ACrateComesThoughTheFirstAnswerWasARefusal) {
  GameServer server;
  server.RefuseNext = {"crates/get"};
  const auto refused = ExpectLogged("Refused on purpose");
  StartAgain();
  GameDriver::Until([&] { return server.RefuseNext.empty(); });
  EXPECT_FALSE(Crate().Available);
  PassTime(301);
  GameDriver::Until([] { return Crate().Available.Get(); }, 60);
}

TEST_F(RewardStoryTest, WithoutEnoughEmeraldsTheCrateStaysLocked) {
  StartWithCrates(1000);
  TapCrate("crate-on-map");
  Press("Locked/Unlock");
  EXPECT_TRUE(GameDriver::IsOpen("InsufficientEmeralds"));
  GameDriver::Picture("too-few-emeralds");
  EXPECT_FALSE(Crate().Unlocked);
  Press("Buttons/Achievements");
  GameDriver::Picture("too-few-emeralds-achievements");
  EXPECT_TRUE(Ui::IsShown("AchievementOverview"));
}

TEST_F(RewardStoryTest, AVisitedCrateIsPaidOnTheWayHomeAndLeavesTheOwnOne) {
  StartWithCrates(0);
  const int credits = Credits();
  Visit(102);
  EXPECT_FALSE(Crate().Owncrate);
  TapCrate("crate-visited-on-map");
  Collect("crate-visited");
  GoHome();
  GameDriver::Until([&] { return Credits() == credits + 400; }, 60);
  EXPECT_TRUE(Crate().Available);
  Visit(102);
  EXPECT_FALSE(Crate().Available);
}

TEST_F(RewardStoryTest, ABusyServerPaysACrateLater) {
  if (!GameServer::Current) GTEST_SKIP() << "Only a server throttles requests.";
  GameServer::Current->RefusalCode = "THROTTLED";
  GameServer::Current->RefuseNext = {"crates/get", "crates/unlock", "hq/units", "user/achievements", "user/counters", "user/get"};
  StartWithCrates(0);
  EXPECT_EQ(Achievements().Achievements.GetCount(), 25);
  const int credits = Credits();
  GameDriver::Until([] { return Crate().Available.Get(); }, 300);
  TapCrate("crate-late-on-map");
  Collect("crate-late");
  GameDriver::Until([&] { return Credits() == credits + 400; }, 300);
}

TEST_F(RewardStoryTest, TheChristmasVersionWrapsTheOwnCrate) {
  Device::Current().ApplicationVersion = "1.3.0";
  StartWithCrates(1);
  TapCrate("crate-xmas-on-map");
  GameDriver::Settle();
  GameDriver::Picture("crate-xmas");
  EXPECT_EQ(GameDriver::Read("XmasCrate", "SupplyCrate"), Value(true));
}

struct ServerRewardStory : RewardStoryTest {
  GameServer server;
};

TEST_F(ServerRewardStory, WhoCollectsWithoutALineIsToldThat) {
  const auto provoked = ExpectLogged("refused to claim achievement");
  server.RefusalCode = "NO_CONNECTION";
  server.RefuseNext = {"mission/grant"};
  Achievements().Achievements[0]->CurrentLevel->ClaimReward();
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); }, 300);
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Error.UndoneOffline"));
}

TEST_F(ServerRewardStory, TwoRewardsClaimedOneAfterTheOtherAreBothPaid) {
  Earn(0, experienceForLevel3);
  Send(player::PlayerAction::UpdateCreditsAndExperience, New<currency::UpdateBalanceData>());
  GameDriver::Step(300);
  GameDriver::Settle();
  ASSERT_GE(Badge(), 2);
  server.FramesToAnswer = 20;
  for (int i = 0; i < 12; ++i) {
    for (const auto& achievement : Achievements().Achievements)
      if (const auto level = achievement->CurrentLevel.Get(); level && level->Value >= level->TargetValue) level->ClaimReward();
    GameDriver::Step(5);
  }
  GameDriver::Settle();
  EXPECT_EQ(Badge(), 0);
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
}

}  // namespace vantor::test
