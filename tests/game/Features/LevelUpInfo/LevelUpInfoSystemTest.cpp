#include "engine/Input/Input.h"
#include "game/Backend/Constructions/ServerConstruction.h"
#include "game/Features/Achievements/Events/AchievementEventData.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"
#include "game/Features/LevelUpInfo/Systems/LevelUpInfoSystem.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/Announcements.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/Story.h"
#include "tests/Support/TutorialPlayer.h"
#include "tests/game/Features/Player/PlayerFixture.h"

namespace vantor::levelupinfo {

using player::PlayerAction;
using player::PlayerEvent;
using test::GameDriver;
using test::TutorialPlayer;
using test::Ui;

class LevelUpInfoSystemTest : public test::PlayerFixture {
 protected:
  LevelUpInfoSystemTest() {
    Start<LevelUpInfoSystem, player::PlayerStatusSystem>();
    Send(PlayerAction::Init);
    shell::WindowManager::Instance->OpenWindow("HUD_HQ");
  }
  void ReachAchievement(const std::string& typeId = "FIRES") {
    auto data = New<achievements::AchievementPopUpData>();
    data->TypeID = typeId;
    data->TargetValue = 10;
    Send(achievements::AchievementEvent::ShowAchievementPopUp, data);
  }
};

TEST_F(LevelUpInfoSystemTest, ShowsNewsOneAfterTheOther) {
  ReachLevel(3);
  ReachAchievement();
  ReachAchievement("WRECKS");
  EXPECT_TRUE(GameDriver::IsOpen("LevelUpInfo"));
  Step(60);
  EXPECT_FALSE(GameDriver::IsOpen("AchievementPopUp"));
  Step(40);
  EXPECT_FALSE(GameDriver::IsOpen("LevelUpInfo"));
  for (const std::string typeId : {"FIRES", "WRECKS"}) {
    ASSERT_TRUE(GameDriver::IsOpen("AchievementPopUp")) << typeId;
    EXPECT_EQ(GameDriver::Read("TypeId", "AchievementPopUp").As<std::string>(), typeId);
    EXPECT_EQ(Time::GetScale(), 0);
    Step(100);
  }
  EXPECT_FALSE(GameDriver::IsOpen("AchievementPopUp"));
  EXPECT_EQ(Time::GetScale(), 1);
}

TEST_F(LevelUpInfoSystemTest, ShowsTheNextNewsAsSoonAsThePlayerClosesOne) {
  ReachLevel(3);
  ReachAchievement();
  Step(10);
  As<LevelUpInfoContext>(shell::WindowManager::Instance->GetWindow("LevelUpInfo")->Context)->OnClose();
  Step(10);
  EXPECT_FALSE(GameDriver::IsOpen("LevelUpInfo"));
  EXPECT_TRUE(GameDriver::IsOpen("AchievementPopUp"));
}

TEST_F(LevelUpInfoSystemTest, WaitsForAPlayerWhoIsAway) {
  Input::Feed({.Notices = {WindowNotice::Paused}});
  ReachAchievement();
  Step(200);
  Input::Feed({.Notices = {WindowNotice::Resumed}});
  Step(10);
  EXPECT_TRUE(GameDriver::IsOpen("AchievementPopUp"));
}

TEST_F(LevelUpInfoSystemTest, ComesBackIfNobodyHadTimeToReadIt) {
  for (const auto& [frames, comesBack] : {std::pair(10, true), std::pair(60, false)}) {
    ReachAchievement();
    Step(frames);
    const auto busy = shell::WindowManager::Instance->OpenWindow("Information", New<ui::InformationWindowContext>());
    Step(10);
    EXPECT_FALSE(GameDriver::IsOpen("AchievementPopUp")) << frames;
    shell::WindowManager::Instance->CloseWindow(busy);
    Step(30);
    EXPECT_EQ(GameDriver::IsOpen("AchievementPopUp"), comesBack) << frames;
    Step(100);
  }
}

TEST_F(LevelUpInfoSystemTest, WaitsForBusyScreensMakesRoomForThemAndComesBackAfterAVisit) {
  int level = 2;
  const std::pair<const char*, Ptr<Context>> screens[] = {
      {"LoadingScreen", nullptr}, {"Information", New<ui::InformationWindowContext>()}, {"HQLevelUpInfo", nullptr}};
  for (const auto& [id, context] : screens) {
    const auto busy = shell::WindowManager::Instance->OpenWindow(id, context);
    Step(3);
    ReachLevel(++level);
    Step(3);
    EXPECT_FALSE(GameDriver::IsOpen("LevelUpInfo")) << id;
    shell::WindowManager::Instance->CloseWindow(busy);
    Step(50);  // the player sees his HQ first
    EXPECT_TRUE(GameDriver::IsOpen("LevelUpInfo")) << id;
  }

  Step(100);
  const auto hq = shell::WindowManager::Instance->GetWindow("HUD_HQ");
  ReachAchievement();
  shell::WindowManager::Instance->CloseWindow(hq);
  Step(3);
  EXPECT_FALSE(GameDriver::IsOpen("AchievementPopUp"));

  shell::WindowManager::Instance->OpenWindow("HUD_HQ");
  Step(3);
  EXPECT_TRUE(GameDriver::IsOpen("AchievementPopUp"));
}

static void PutOutTenFires() {
  auto data = New<achievements::AchievementPopUpData>();
  data->TypeID = "FIRES";
  data->TargetValue = 10;
  test::Story::Send(achievements::AchievementEvent::ShowAchievementPopUp, data);
}

TEST(UnreadNewsTest, ComesAgainAfterARestart) {
  test::Story::Enter();
  PutOutTenFires();
  GameDriver::Step(10);
  const auto isShown = [] { return GameDriver::IsOpen("AchievementPopUp"); };
  const auto restart = [] {
    GameDriver::Kill();
    GameDriver::Start();
    GameDriver::ReachHq();
  };
  restart();
  GameDriver::Until(isShown);
  GameDriver::Until([&] { return !isShown(); });  // it was read
  GameDriver::Step(10);
  restart();
  for (int frames = 0; frames < 120; ++frames) {
    GameDriver::Step();
    EXPECT_FALSE(isShown());
  }
}

// The tutorial goes on in the operation, so there is more news before the player sees his HQ.
TEST(UnreadNewsTest, WaitsOnceEachAfterARestartInAnOperation) {
  GameDriver::StoreTutorialPlayer(2);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(tutorial::TutorialStepEvent::TutorialStep03_04_D);
  PutOutTenFires();
  GameDriver::Kill();
  GameDriver::Start();
  TutorialPlayer::PlayUntil([] { return Ui::IsShown("BackToHQ"); });
  GameDriver::ReachDebriefing();
  Ui::Tap("BackToHQ");
  GameDriver::Settle();

  std::vector<std::string> waiting;
  for (const auto& announcement : Announcements::Get().GetAll())
    if (const auto window = As<shell::WindowAnnouncement>(announcement))
      if (const auto news = As<QueuedWindowContext>(window->Context)) waiting.push_back(news->GetNote());
  EXPECT_THAT(waiting, testing::ElementsAre("FIRES 10", "LevelUpInfo 2"));
}

}  // namespace vantor::levelupinfo
