#include "engine/Audio/AudioSource.h"
#include "engine/Graphics/Camera.h"
#include "engine/Scene/World.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WindowContext.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/WindowModels.h"
#include "tests/Support/Story.h"

namespace vantor::ui {

using operations::RealTimeOperationEvent;
using shell::WindowManager;
using test::GameDriver;
using test::Ui;

struct HudTest : test::Story {
  static bool IsOpen(const char* windowId) { return WindowManager::Instance->IsWindowAlreadyOpen(windowId); }
};

TEST_F(HudTest, AnsweringOneButtonTakesASecond) {
  static std::vector<std::string> opened;
  for (const auto* id : {"AchievementOverview", "Leaderboards"})
    WindowModels::Register(id, [](const auto& root, const Value&) {
      opened.push_back(root->RescueBase->GetType().Name);
      return Ptr<GameWindowContext>();
    });
  Ui::Tap("HUD_HQ/Side/Achievements");
  Ui::Tap("HUD_HQ/Side/Leaderboards");
  EXPECT_EQ(opened.size(), 1u);
  GameDriver::Step(35);
  Ui::Tap("HUD_HQ/Side/Leaderboards");
  EXPECT_EQ(opened.size(), 2u);
}

TEST_F(HudTest, TellsWhatIsMissing) {
  EXPECT_FALSE(WindowModels::Open("Nowhere"));
  GameDriver::Until([] { return Ui::IsShown("Information/Dialog/Frame"); });
}

// Each opens its window, or tells that this does not exist yet.
TEST_F(HudTest, NoButtonIsDead) {
  const auto isDialogOpen = [] {
    return std::ranges::any_of(WindowManager::Instance->GetWindows(),
                               [](const auto& window) { return bool(As<shell::WindowContext>(window->Context)); });
  };
  for (const auto* button :
       {"Booster", "Currencies/Credits/More", "Currencies/Emeralds/More", "Currencies/TYP/More", "Currencies/REP/More", "Side/Friends",
        "Side/Leaderboards", "Side/Achievements", "Operations", "Errands", "Units", "Shop", "Inventory", "PlayerBar", "Side/DailyScore"}) {
    SCOPED_TRACE(button);
    GameDriver::Step(35);
    GameDriver::Until([&] { return Ui::IsShown(std::string("HUD_HQ/") + button); });
    Ui::Tap(std::string("HUD_HQ/") + button);
    GameDriver::Until(isDialogOpen, 60);
    GameDriver::Step(10);
    Ui::Press("Escape");
    GameDriver::Until([&] { return !isDialogOpen(); }, 60);
  }
}

TEST_F(HudTest, ShowsThePlayersProfile) {
  Ui::Tap("HUD_HQ/PlayerBar");
  GameDriver::Until([] { return IsOpen("PlayerProfile"); });
  EXPECT_EQ(GameDriver::Read("Player.Name", "PlayerProfile"), GameDriver::Read("Player.Name"));
}

TEST_F(HudTest, AFullScreenWindowRestsTheScene) {
  const auto window = New<InformationWindowContext>();
  window->IsFullscreen = true;
  WindowManager::Instance->OpenWindow(InformationWindowContext::InformationDialogId, window);
  GameDriver::Step(5);
  EXPECT_FALSE(Camera::GetMain());
  EXPECT_FALSE(IsOpen("HUD_HQ"));
  EXPECT_TRUE(IsOpen("HUD_Supervisor"));

  window->OnClose();
  GameDriver::Step(2);
  EXPECT_TRUE(Camera::GetMain());
  EXPECT_TRUE(Ui::IsShown("HUD_HQ/Shop"));
}

TEST_F(HudTest, TheBackKeyClosesAWindowOrAsksWhetherToQuit) {
  const auto isAsked = [] { return Ui::IsShown("Information/Dialog/Frame/Content/Buttons/Okay"); };
  Ui::Press("Escape");
  GameDriver::Until(isAsked);
  Ui::Press("Escape");
  EXPECT_FALSE(isAsked());
  Ui::Press("Escape");
  GameDriver::Until(isAsked);
  Ui::Tap("Information/Dialog/Frame/Content/Buttons/Okay");
  GameDriver::Step(2);
  EXPECT_TRUE(World::HasQuit());
}

TEST_F(HudTest, TheHqAndItsButtonsAreHeard) {
  const auto countPlaying = [](const char* object) {
    return std::ranges::count_if(World::FindObject(object)->GetAllBelow<AudioSource>(),
                                 [](const auto& source) { return source->IsPlaying(); });
  };
  EXPECT_EQ(countPlaying("AMBIENT_SOUNDS"), 3);
  EXPECT_EQ(countPlaying("Music"), 1);
  EXPECT_FALSE(World::FindObject("TAP"));
  Ui::Tap("HUD_HQ/Side/Settings");
  EXPECT_TRUE(World::FindObject("TAP"));
}

TEST_F(HudTest, ButtonsFollowTheGame) {
  const auto shown = [](const char* button) { return Ui::IsShown(std::string("HUD_HQ/") + button); };
  Send(RealTimeOperationEvent::SetHQUIActive, false);
  EXPECT_FALSE(shown("Shop") || shown("Roads") || shown("Side/Friends"));
  EXPECT_TRUE(shown("Side/Settings"));
  Send(RealTimeOperationEvent::SetHQUIActive, true);

  Ui::Tap("HUD_HQ/Roads");
  GameDriver::Step(2);
  EXPECT_TRUE(shown("Roads"));
  EXPECT_FALSE(shown("RemoveRoads") || shown("Shop"));
  Ui::Tap("HUD_HQ/Roads");
  GameDriver::Step(2);
  EXPECT_TRUE(shown("RemoveRoads") && shown("Shop"));

  Send(RealTimeOperationEvent::SetHQUIInteractable, false);
  Ui::Tap("HUD_HQ/Side/Settings");
  EXPECT_TRUE(shown("SettingsPanel"));
  EXPECT_FALSE(GameDriver::Read("UI.ShopButtonInteractable").As<bool>());
}

// What the tutorial has not shown yet stays hidden when the large supervisor goes.
TEST_F(HudTest, TheSupervisorGivesBackWhatTheTutorialHadShown) {
  TutorialState::IsTutorialActive = true;
  Send(RealTimeOperationEvent::ShowFastAlarmButton, false);
  Send(supervisors::SupervisorsEvent::ShowHint, "OK");
  EXPECT_FALSE(Ui::IsShown("HUD_HQ/Shop"));
  Ui::Tap("HUD_Supervisor/Big");
  Send(supervisors::SupervisorsEvent::DismissHint);
  EXPECT_TRUE(Ui::IsShown("HUD_HQ/Shop"));
  EXPECT_FALSE(GameDriver::Read("UI.ShowFastAlarmButton").As<bool>());
  EXPECT_TRUE(GameDriver::Read("UI.ShowActionMenu").As<bool>());
}

}  // namespace vantor::ui
