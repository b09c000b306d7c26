#include <nlohmann/json.hpp>

#include "engine/Graphics/Camera.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Analytics/Data/AnalyticsSink.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Positioning/Contexts/PositioningContext.h"
#include "game/Features/Tutorial/Data/BuiltDepots.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Screen.h"
#include "tests/Support/Story.h"
#include "tests/Support/TestContent.h"
#include "tests/Support/TutorialPlayer.h"

namespace vantor::test {

using tutorial::BuiltDepots;
using enum tutorial::TutorialStepEvent;

struct TutorialLessonsTest : Story {
  void SetUp() override { TutorialPlayer::BeforeEachMove = {}; }

  static void StartAt(int step, int subStep = 0) {
    GameDriver::StoreTutorialPlayer(step, subStep);
    GameDriver::Start();
  }
  static void KillAndStart() {
    GameDriver::Settle();
    GameDriver::Kill();
    GameDriver::Start();
  }
  static std::string StartedOperation() { return TutorialState::CurrentEventId; }
  static void PlayToOperation() {
    TutorialPlayer::PlayUntil([] { return !StartedOperation().empty(); });
  }
  static void ExpectDepot(const std::string& typeId, Vector2I site) {
    int count = 0;
    for (const auto& building : Root()->Map->Buildings) {
      if (building->TypeId.Get() != typeId) continue;
      ++count;
      EXPECT_EQ(building->Position.Get(), site) << typeId;
      EXPECT_FALSE(building->NotConnectedToExit) << typeId;
    }
    EXPECT_EQ(count, 1) << typeId;
  }
  static void ExpectFirstDepots() {
    ExpectDepot(BuiltDepots::FireRescue, {165, 107});
    ExpectDepot(BuiltDepots::Doctor, {165, 121});
    ExpectDepot(BuiltDepots::Ambulance, {165, 101});
  }
};

TEST_F(TutorialLessonsTest, TheFirstBuildsThreeDepotsAndTheirStreet) {
  StartAt(1);
  TutorialPlayer::PlayUntil(TutorialStep02_07_E);
  const int emeralds = Emeralds();
  GameDriver::Until([] { return TutorialPlayer::IsIn(TutorialStep02_08_A); });  // waiting works as well as paying
  EXPECT_EQ(Emeralds(), emeralds);
  const auto report = Files::Persistent().Read(analytics::AnalyticsSink::FileName).value_or("");
  for (const auto* usage : {"HQ - Player is prompted to speed up the build process", "HQ - Player speeds up the build process"})
    EXPECT_THAT(report, testing::HasSubstr(std::string("[TutorialStep02_07_D] ") + usage));
  ExpectFirstDepots();
  PlayToOperation();
  EXPECT_EQ(StartedOperation(), TutorialState::MissionName02);
}

// The server lets all depots be built in no time, and its shop lists the first ones last.
struct OtherDepotsLessonTest : TutorialLessonsTest {
  OtherDepotsLessonTest() {
    content.Edit("buildings", [](auto& buildings) {
      for (auto& building : buildings) {
        building["Levels"][0]["build_time"] = 0;
        auto& place = building["base_data"]["shop_position"];
        if (place.is_number()) place = 1000 - place.template get<int>();
      }
    });
  }

  TestContent content;
};

TEST_F(OtherDepotsLessonTest, TheArrowPointsAtEachAndTheirVehiclesAreThereAtOnce) {
  StartAt(1);
  TutorialPlayer::PlayUntil(TutorialStep02_08_A);
  ExpectFirstDepots();
  PlayToOperation();
  EXPECT_EQ(StartedOperation(), TutorialState::MissionName02);
}

TEST_F(TutorialLessonsTest, TheFirstGoesOnWhereverTheGameIsKilled) {
  StartAt(1);
  for (const auto subStep : {TutorialStep02_03_C, TutorialStep02_02_B, TutorialStep02_06_B, TutorialStep02_07_A, TutorialStep02_07_E,
                             TutorialStep02_08_A, TutorialStep02_10}) {
    TutorialPlayer::PlayUntil(subStep);
    KillAndStart();
  }
  TutorialPlayer::PlayUntil(TutorialStep02_09);
  ExpectFirstDepots();
  PlayToOperation();
}

TEST_F(TutorialLessonsTest, AShortStreetIsThrownAway) {
  StartAt(1);
  for (const float reach : {46.f, 70.f}) {
    TutorialPlayer::PlayUntil(TutorialStep02_02_B);
    GameDriver::Settle();
    const auto constructions = Root()->Map->Constructions.GetCount();
    TutorialPlayer::HoldAndDrag({-34, 0, 46}, {-34, 0, reach});
    GameDriver::Settle();
    EXPECT_TRUE(TutorialPlayer::IsIn(TutorialStep02_02_A)) << TutorialPlayer::Describe();
    EXPECT_EQ(GameDriver::Read("Supervisors.HintText").As<std::string>(), "TUT_STREET_SHORT");
    EXPECT_EQ(Root()->Map->Constructions.GetCount(), constructions);
  }
  TutorialPlayer::PlayUntil(TutorialStep02_06_A);
}

TEST_F(TutorialLessonsTest, APositionBeyondMissingDepotsResumesInTheShop) {
  StartAt(1, 23);
  TutorialPlayer::PlayUntil(TutorialStep02_03_A);
}

TEST_F(TutorialLessonsTest, TheSecondBuildsTheTowDepotAndStartsAnErrand) {
  StartAt(3);
  TutorialPlayer::PlayUntil(TutorialStep04_01_0);
  GameDriver::Until([] { return Ui::IsShown("ringmenu"); });
  GameDriver::Settle();
  const auto& depot = *As<positioning::PositioningContext>(shell::WindowManager::Instance->GetWindow("ringmenu")->Context)->Construction;
  const auto advice = [] {
    GameDriver::Settle();
    return GameDriver::Read("Supervisors.HintText").As<std::string>();
  };
  const auto adviceAfterDrag = [&](int tiles) {
    const auto place = constructions::MapContext::CalculateBuildingWorldPosition(depot);
    const auto& camera = *Camera::GetMain();
    Ui::Drag(*camera.ToScreen(place), *camera.ToScreen(place + glm::vec3(2 * tiles, 0, 0)));
    return advice();
  };
  EXPECT_EQ(adviceAfterDrag(4), "TUT_MOVE_DEPOT") << "it is on the street";
  EXPECT_EQ(adviceAfterDrag(-4), "TUT_010_C");
  for (const char* expected : {"TUT_011_A", "TUT_011_A", "TUT_011_A", "TUT_010_C"}) {
    TapRingMenu("Turn");
    EXPECT_EQ(advice(), expected) << "it only has to be turned, even where its sides don't fit now";
  }
  EXPECT_EQ(adviceAfterDrag(-8), "TUT_MOVE_DEPOT") << "it is too far from the street";
  TapRingMenu("Cancel");
  GameDriver::Until([] { return TutorialPlayer::IsIn(TutorialStep04_01); });
  TutorialPlayer::PlayUntil(TutorialStep04_02);
  KillAndStart();
  TutorialPlayer::PlayUntil(TutorialStep04_02);
  TutorialPlayer::PlayUntil(TutorialStep04_03);
  GameDriver::Settle();
  EXPECT_TRUE(Ui::Find("Errand/Card")->IsUsable());
  TutorialPlayer::PlayUntil(TutorialStep04_04);
  ExpectDepot(BuiltDepots::TowCar, {165, 115});
  PlayToOperation();
  EXPECT_EQ(StartedOperation(), TutorialState::MissionName03);
}

TEST_F(TutorialLessonsTest, AStoredPositionResumesAtItsSubStep) {
  StartAt(3);
  TutorialPlayer::PlayUntil(TutorialStep04_02);
  GameDriver::Settle();
  GameDriver::Kill();
  const auto stored = nlohmann::json::parse(New<backend::mock::MockServer>()->State.Registry.at("tutorial"));
  EXPECT_EQ(stored, (nlohmann::json{{"IsTutorialActive", true}, {"TutorialProgress", 3}, {"TutorialSubStepProgress", 5}}));
  GameDriver::Start();
  GameDriver::Until([] { return TutorialPlayer::Describe() != "between-steps"; });
  EXPECT_TRUE(TutorialPlayer::IsIn(TutorialStep04_02));
}

TEST_F(TutorialLessonsTest, TheFourDepotsAreWithinTheStartingCredits) {
  int spent = 0;
  for (const auto& [step, lastPurchase] : {std::pair(1, TutorialStep02_07_E), std::pair(3, TutorialStep04_02)}) {
    StartAt(step);
    TutorialPlayer::PlayUntil(step == 1 ? TutorialStep02_03_A : TutorialStep04_01);
    const int before = Credits();
    if (step == 1) EXPECT_EQ(before, 4000);
    TutorialPlayer::PlayUntil(lastPurchase);
    GameDriver::Settle();
    spent += before - Credits();
    GameDriver::Kill();
  }
  EXPECT_EQ(spent, 2200);
}

TEST_F(TutorialLessonsTest, TheRewardOfTheErrandLeadsToOrdinaryOperations) {
  StartAt(3);
  TutorialPlayer::PlayUntil(TutorialStep06_02);
  GameDriver::Until([] { return GameDriver::Read("Supervisors.ShowActiveSupervisorsSmall").As<bool>(); }, 60);
  const int credits = Credits();
  TutorialPlayer::PlayUntil(TutorialStep06_06);
  EXPECT_GT(Credits(), credits);
  EXPECT_EQ(TutorialState::RealTimeEventCount, 2);
  GameDriver::Settle();
  Ui::Press("Escape");
  GameDriver::Until([] { return TutorialPlayer::IsIn(TutorialStep06_05); });
  KillAndStart();
  PlayToOperation();
  EXPECT_THAT(StartedOperation(), testing::AnyOf(TutorialState::MissionName04, TutorialState::MissionName05));
}

TEST_F(TutorialLessonsTest, OnceTheShopIsFreeItStaysOpenAfterAPurchase) {
  StartAt(5);
  TutorialPlayer::PlayUntil(TutorialStep06_05);
  GameDriver::Settle();
  EXPECT_FALSE(Ui::Find("Errand/Card")->IsUsable()) << "the errands can't be opened now";
  PressHud("HUD_HQ/Shop");
  Ui::Tap("Overview/Categories/Decoration");
  GameDriver::Until([] { return GameDriver::Read("RescueBase.Shop.SelectShopCategoryContext.ButtonsInteractable").As<bool>(); }, 200);
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::Read("Supervisors.ShowActiveSupervisorsSmall").As<bool>()) << "it would cover the shop's tabs";
  const auto card = Ui::Find("Scroll/Cards")->GetInner().front()->GetScreenCentre();
  for (int taps = 0; taps < 2; ++taps) Ui::Tap(card);
  GameDriver::Until([] { return Ui::IsShown("ringmenu"); });
  GameDriver::Settle();
  TapRingMenu("Place");
  GameDriver::Settle();
  TapRingMenu("Cancel");  // the next piece of the hedge
  GameDriver::Settle();
  EXPECT_TRUE(GameDriver::Read("Supervisors.ShowActiveSupervisorsSmall").As<bool>());
  for (const std::string button : {"Shop", "ShopCredits", "ShopEmeralds", "ShopREPs"})
    EXPECT_TRUE(GameDriver::Read("UI." + button + "ButtonInteractable").As<bool>()) << button;
  PlayToOperation();
}

// Step 7 finds no debriefing to wait for, and no operation on the map.
TEST_F(TutorialLessonsTest, AnEmptyMapAndTheFarewellBothEndTheTutorial) {
  for (const int step : {7, 9}) {
    StartAt(step);
    GameDriver::Until([]() -> bool { return TutorialState::IsTutorialActive; });
    TutorialPlayer::PlayUntil([] { return !TutorialState::IsTutorialActive; });
    GameDriver::Settle();
    EXPECT_TRUE(GameDriver::Read("UI.FriendsButtonInteractable").As<bool>());
    GameDriver::Kill();
  }
}

// Only a server throttles requests.
struct ThrottledLessonTest : TutorialLessonsTest {
  GameServer server;
};

TEST_F(ThrottledLessonTest, WhatIsPlacedIsBuiltInTheEnd) {
  server.RefusalCode = "THROTTLED";
  StartAt(1);
  for (const auto subStep : {TutorialStep02_03_C, TutorialStep02_02_B, TutorialStep02_06_B, TutorialStep02_07_B}) {
    TutorialPlayer::PlayUntil(subStep);
    server.RefuseNext = {"hq/build"};
    TutorialPlayer::PlayUntil([&] { return server.RefuseNext.empty(); });
  }
  TutorialPlayer::PlayUntil(TutorialStep02_07_E);
  ExpectFirstDepots();
  server.RefuseNext = {"hq/finish"};
  PlayToOperation();
}

// The parameters are the step and the screen's format.
struct RestlessLessonTest : TutorialLessonsTest, testing::WithParamInterface<std::tuple<int, glm::vec2>> {};

TEST_P(RestlessLessonTest, RandomTouchesDoNotStopIt) {
  const auto [step, screen] = GetParam();
  TutorialPlayer::BeforeEachMove = [] {
    for (int i = 0; i < 3; ++i) TutorialPlayer::TouchAtRandom();
  };
  StartAt(step);
  Ui::SetScreen(screen);
  PlayToOperation();
}

INSTANTIATE_TEST_SUITE_P(, RestlessLessonTest, testing::Combine(testing::Values(1, 3, 5), testing::ValuesIn(Screen::Formats)));

}  // namespace vantor::test
