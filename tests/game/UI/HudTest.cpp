/*
 * Plays the running game through its main HUD: taps on buttons, signs and the ground, the back
 * key, and touches with one or two fingers. Most tests cause something with Ui or Send, let the
 * game go on with Settle, Until or Step, and then ask GameDriver or Ui which windows are open,
 * which buttons show and what the context holds. Windows are closed again inside loops, because
 * each round needs the HUD to be free.
 */
#include "engine/Audio/AudioSource.h"
#include "engine/Graphics/Camera.h"
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"
#include "game/Features/LevelUpInfo/Contexts/LevelUpInfoContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Contexts/PlayerContextMenuContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WaitingForServerSystem.h"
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

struct HudTest : test::Story {};

TEST_F(HudTest, AnsweringOneButtonTakesASecond) {
  // Static, so the registered functions can count without holding a reference to a local of this
  // test.
  static int opened = 0;
  // These models count the request and return no context, so the test measures the presses and not
  // the windows.
  for (const auto* id : {"AchievementOverview", "Leaderboards"})
    WindowModels::Register(id, [](const Value&) {
      ++opened;
      return Ptr<GameWindowContext>();
    });
  Ui::Tap("HUD_HQ/Side/Achievements");
  // Comes within a second of the first press and is dropped, although it is a different button:
  // the pause holds for the HUD as a whole.
  Ui::Tap("HUD_HQ/Side/Leaderboards");
  EXPECT_EQ(opened, 1);
  // Lets the pause run out, after which the same button works.
  GameDriver::Step(35);
  Ui::Tap("HUD_HQ/Side/Leaderboards");
  EXPECT_EQ(opened, 2);
}

TEST_F(HudTest, EachButtonOpensItsOwnWindow) {
  // Button paths below HUD_HQ, each with the id of the window it must open. Several lead to the
  // same window, Shop.
  const std::pair<std::string, const char*> buttons[]{
      {"Booster", "Shop"},
      {"Currencies/Credits/More", "Shop"},
      {"Currencies/Emeralds/More", "Shop"},
      {"Currencies/TYP/More", "Shop"},
      {"Currencies/REP/More", "Shop"},
      {"Side/Friends", "TabMenu_Friends"},
      {"Side/Leaderboards", "Leaderboards"},
      {"Side/Achievements", "AchievementOverview"},
      {"Side/DailyScore", "DailyScore"},
      {"Operations", "OperationMap"},
      {"Errands", "AutoMissionOverview"},
      {"Units", "RescueTeamOverview"},
      {"Shop", "Shop"},
      {"Inventory", "Shop"},
      {"PlayerBar", "PlayerProfile"},
  };
  for (const auto& [button, windowId] : buttons) {
    SCOPED_TRACE(button);
    Ui::Step(1.1f);  // the HUD takes one press per second
    Ui::Tap("HUD_HQ/" + button);
    GameDriver::Settle();
    // On failure the message names the window opened last, which tells a wrong window from none.
    EXPECT_TRUE(GameDriver::IsOpen(windowId)) << WindowManager::Instance->GetWindows().back()->WindowId;
    GameDriver::Picture(std::string("new-player-") + windowId);
    Ui::Press("Escape");
    GameDriver::Settle();
    // Neighbouring rows can name the same window, so a press proves something only if the window
    // was closed before it.
    EXPECT_FALSE(GameDriver::IsOpen(windowId));
    if (GameDriver::IsOpen("InfoScreen04")) Ui::Press("Escape");  // explains the seasons after the first look at them
  }
}

TEST_F(HudTest, ShowsThePlayersProfile) {
  Ui::Tap("HUD_HQ/PlayerBar");
  GameDriver::Until([] { return GameDriver::IsOpen("PlayerProfile"); });
  // Reads the same path twice, once in the window's context and once without naming a window, so
  // no player's name has to be written down here.
  EXPECT_EQ(GameDriver::Read("Player.Name", "PlayerProfile"), GameDriver::Read("Player.Name"));
}

TEST_F(HudTest, AFullScreenWindowRestsTheScene) {
  const auto window = New<InformationWindowContext>();
  window->IsFullscreen = true;
  WindowManager::Instance->OpenWindow(InformationWindowContext::InformationDialogId, window);
  GameDriver::Settle();
  // There is no main camera while the window covers the screen, and the HUD of the base is closed,
  // but the supervisor's HUD stays.
  EXPECT_FALSE(Camera::GetMain());
  EXPECT_FALSE(GameDriver::IsOpen("HUD_HQ"));
  EXPECT_TRUE(GameDriver::IsOpen("HUD_Supervisor"));

  // Closes through the context, as the window's own button can do, and expects both the camera and
  // the HUD back.
  window->OnClose();
  GameDriver::Step(2);
  EXPECT_TRUE(Camera::GetMain());
  EXPECT_TRUE(Ui::IsShown("HUD_HQ/Shop"));
}

TEST_F(HudTest, TheSignsOnTheMapOpenWindowsToo) {
  // The height is added to the sign's position, so the same sign is hit at two places and has to
  // open the same window from both.
  for (const auto& [sign, height, windowId] : {std::tuple{"MapSign", 2, "OperationMap"},
                                               {"MapSign", 7, "OperationMap"},  // on the news over it
                                               {"AutoMissionSign", 2, "AutoMissionOverview"}}) {
    GameDriver::TapGround(World::FindObject(sign)->GetPosition() + glm::vec3(0, height, 0));
    GameDriver::Until([&] { return GameDriver::IsOpen(windowId); }, 100);
    Ui::Press("Escape");
    GameDriver::Settle();
    // The same wait as between two buttons in the first test, so the next tap isn't dropped.
    GameDriver::Step(35);
  }
}

TEST_F(HudTest, TheBackKeyClosesAWindowOrAsksWhetherToQuit) {
  // Looks for the Okay button, which is there once the question is really shown and not merely
  // requested.
  const auto isAsked = [] { return Ui::IsShown("Information/Dialog/Frame/Content/Buttons/Okay"); };
  Ui::Press("Escape");
  GameDriver::Until(isAsked);
  // A second press takes the question away without quitting. The third has to ask again, and only
  // Okay ends the game.
  Ui::Press("Escape");
  EXPECT_FALSE(isAsked());
  Ui::Press("Escape");
  GameDriver::Until(isAsked);
  Ui::Tap("Information/Dialog/Frame/Content/Buttons/Okay");
  GameDriver::Step(2);
  EXPECT_TRUE(World::HasQuit());
}

TEST_F(HudTest, TheBackKeyLeavesWhatIsOpenOrOn) {
  // Stays open during the whole test. The back key must pass over it and reach what lies below.
  WindowManager::Instance->OpenWindow("WaitingForServer", New<shell::WaitingForServerWindowContext>());  // shown above everything else
  const std::pair<const char*, const char*> cases[]{
      {"Roads", "UI.IsInStreetBuildMode"}, {"RemoveRoads", "UI.IsInStreetDestroyMode"}, {"Side/Settings", "UI.ShowPanelSettingsOpen"}};
  for (const auto& [button, flag] : cases) {
    Ui::Tap(std::string("HUD_HQ/") + button);
    EXPECT_TRUE(GameDriver::Read(flag).As<bool>());
    Ui::Press("Escape");
    GameDriver::Settle();
    EXPECT_FALSE(GameDriver::Read(flag).As<bool>());
    // The key was used up by leaving the mode or panel, so it must not also ask whether to quit.
    EXPECT_FALSE(GameDriver::IsOpen("Information"));
  }
  const auto menu = New<player::PlayerContextMenuContext>();
  menu->Position = glm::vec3(Widgets::GetScreenSize() / 2.f, 0);  // in the middle of the button that closes it
  // The pair's type is spelled out so that two different contexts fit into one list as
  // Ptr<Context>.
  for (const auto& [windowId, context] :
       {std::pair<const char*, Ptr<Context>>{"LevelUpInfo", New<levelupinfo::LevelUpInfoContext>()}, {"PlayerContextMenu", menu}}) {
    WindowManager::Instance->OpenWindow(windowId, context);
    GameDriver::Settle();
    Ui::Press("Escape");
    GameDriver::Settle();
    EXPECT_FALSE(GameDriver::IsOpen(windowId));
    EXPECT_FALSE(GameDriver::IsOpen("Information"));
  }
}

TEST_F(HudTest, TheHqAndItsButtonsAreHeard) {
  const auto countPlaying = [](const char* object) {
    // Counts the sources that are playing anywhere below the object, not those that merely exist.
    return std::ranges::count_if(World::FindObject(object)->GetAllBelow<AudioSource>(),
                                 [](const auto& source) { return source->IsPlaying(); });
  };
  EXPECT_EQ(countPlaying("AMBIENT_SOUNDS"), 3);
  EXPECT_EQ(countPlaying("Music"), 1);
  // The object for the tap sound isn't in the world before the first press, so finding it
  // afterwards shows that the press was heard.
  EXPECT_FALSE(World::FindObject("TAP"));
  Ui::Tap("HUD_HQ/Side/Settings");
  EXPECT_TRUE(World::FindObject("TAP"));
}

TEST_F(HudTest, ButtonsFollowTheGame) {
  const auto shown = [](const char* button) { return Ui::IsShown(std::string("HUD_HQ/") + button); };
  Send(RealTimeOperationEvent::SetHQUIActive, false);
  // None of the three may show, as a single visible one makes the condition true. Settings stays
  // available even while the HUD is off.
  EXPECT_FALSE(shown("Shop") || shown("Roads") || shown("Side/Friends"));
  EXPECT_TRUE(shown("Side/Settings"));
  Send(RealTimeOperationEvent::SetHQUIActive, true);

  Ui::Tap("HUD_HQ/Roads");
  GameDriver::Step(2);
  // The button of the active mode stays, since pressing it again is the way out; the others make
  // room until then.
  EXPECT_TRUE(shown("Roads"));
  EXPECT_FALSE(shown("RemoveRoads") || shown("Shop"));
  Ui::Tap("HUD_HQ/Roads");
  GameDriver::Step(2);
  EXPECT_TRUE(shown("RemoveRoads") && shown("Shop"));

  // Not interactable is less than not active: the settings still open, while the flag for the
  // shop's button turns false.
  Send(RealTimeOperationEvent::SetHQUIInteractable, false);
  Ui::Tap("HUD_HQ/Side/Settings");
  EXPECT_TRUE(shown("SettingsPanel"));
  EXPECT_FALSE(GameDriver::Read("UI.ShopButtonInteractable").As<bool>());
}

TEST_F(HudTest, AdviceLeavesAWindowFree) {
  // On a screen this small the advice in the corner and the tabs of the shop share the same space.
  Ui::SetScreen({960, 720});
  Send(supervisors::SupervisorsEvent::ShowHintSmall, std::string("Errands.Nothing"));
  GameDriver::Settle();
  // Taken before the shop opens, while the advice is certainly in its usual place.
  const auto advice = Ui::Find("Corner/Small")->GetArea();
  Ui::Tap("HUD_HQ/Booster");
  GameDriver::Settle();
  const auto tab = Ui::Find("Offers/Row/Decoration");
  // Makes sure that the tab really lies where the advice was. Without this the next check could
  // pass merely because the two never met.
  EXPECT_TRUE(advice.Contains(tab->GetScreenCentre()));
  EXPECT_TRUE(Ui::IsReachable(*tab));
}

TEST_F(HudTest, AWindowEndsWorkOnStreets) {
  // Two modes with two buttons each, four rounds. Both buttons remain usable while streets are
  // being built or removed, and the window they open ends the mode.
  for (const auto& [mode, flag] : {std::pair("Roads", "UI.IsInStreetBuildMode"), std::pair("RemoveRoads", "UI.IsInStreetDestroyMode")})
    for (const char* const button : {"HUD_HQ/PlayerBar", "HUD_HQ/Currencies/Credits/More"}) {
      Ui::Tap(std::string("HUD_HQ/") + mode);
      EXPECT_TRUE(GameDriver::Read(flag).As<bool>());
      Ui::Tap(button);
      GameDriver::Settle();
      EXPECT_FALSE(GameDriver::Read(flag).As<bool>());
      Ui::Press("Escape");
      GameDriver::Settle();
      // Closing the window must bring back the full HUD and not the reduced one of the mode that
      // was left.
      EXPECT_TRUE(Ui::IsShown("HUD_HQ/Roads") && Ui::IsShown("HUD_HQ/RemoveRoads") && Ui::IsShown("HUD_HQ/Shop"));
    }
}

// What the tutorial has not shown yet stays hidden when the large supervisor goes.
TEST_F(HudTest, TheSupervisorGivesBackWhatTheTutorialHadShown) {
  TutorialState::IsTutorialActive = true;
  // Hidden before the hint comes, so there is a state to give back: when the hint goes, the shop
  // shows again but this button does not.
  Send(RealTimeOperationEvent::ShowFastAlarmButton, false);
  Send(supervisors::SupervisorsEvent::ShowHint, "OK");
  EXPECT_FALSE(Ui::IsShown("HUD_HQ/Shop"));
  Ui::Tap("HUD_Supervisor/Big");
  Send(supervisors::SupervisorsEvent::DismissHint);
  EXPECT_TRUE(Ui::IsShown("HUD_HQ/Shop"));
  EXPECT_FALSE(GameDriver::Read("UI.ShowFastAlarmButton").As<bool>());
  EXPECT_TRUE(GameDriver::Read("UI.ShowActionMenu").As<bool>());
}

// Two fingers never touch down in the same frame.
TEST_F(HudTest, TwoFingersZoomTheHq) {
  const auto camera = Camera::GetMain();
  const float height = camera->GetObject().GetPosition().y;
  // The first finger rests alone for two frames, so the gesture begins as a touch with one finger
  // and has to become a zoom when the second arrives.
  Ui::Touch(TouchPhase::Began, {500, 400}, 1);
  GameDriver::Step(2);
  Ui::Touch(TouchPhase::Began, {700, 400}, 2);
  // The distance grows from 200 to 300. Spreading the fingers brings the camera closer, seen here
  // as a lower height.
  Ui::Touch(TouchPhase::Moved, {800, 400}, 2);
  Ui::Touch(TouchPhase::Ended, {800, 400}, 2);
  Ui::Touch(TouchPhase::Ended, {500, 400}, 1);
  GameDriver::Settle();
  EXPECT_LT(camera->GetObject().GetPosition().y, height - 5);
}

TEST_F(HudTest, AFingerWhoseReleaseIsNeverReportedBlocksNothing) {
  Ui::Touch(TouchPhase::Began, {640, 400});
  GameDriver::Step(2);
  // The touch gets no Ended. Losing the focus has to drop the finger, or the tap below would count
  // as a second one beside it.
  Input::Feed({.Notices = {WindowNotice::FocusLost}});
  GameDriver::Step(2);
  Ui::Tap("HUD_HQ/Side/Friends");
  GameDriver::Settle();
  EXPECT_TRUE(GameDriver::IsOpen("TabMenu_Friends"));
}

TEST_F(HudTest, AWindowThatWasJustOpenedCanLeadToAnother) {
  for (const auto& [request, windowId] : {std::pair<EventWith<>, const char*>{MenuBarUIEvent::OpenSyndicatePage, "TabMenu_Friends"},
                                          {MenuBarUIEvent::OpenSettings, "Options"}}) {
    Ui::Step(1.1f);
    Ui::Tap("HUD_HQ/PlayerBar");
    // Goes on as soon as the window is open, without Settle, so the request arrives while it is
    // still new.
    GameDriver::Until([] { return GameDriver::IsOpen("PlayerProfile"); });
    Send(request);
    GameDriver::Settle();
    EXPECT_TRUE(GameDriver::IsOpen(windowId));
    // How many windows lie over the HUD differs by request, so they are closed one at a time until
    // it is open again.
    while (!GameDriver::IsOpen("HUD_HQ")) {
      Ui::Press("Escape");
      GameDriver::Settle();
    }
  }
}

TEST_F(HudTest, APlayersMenuStaysOnTheScreenWhereverHeIsTapped) {
  // The two opposite corners, where a menu placed at the finger would stick out on one side or the
  // other.
  for (const auto place : {glm::vec3(0), glm::vec3(Widgets::GetScreenSize(), 0)}) {
    player::PlayerContextMenuContext::Open(place, 102, "Anna", true, true);
    test::GameDriver::Settle();
    const auto menu = test::Ui::Find("PlayerContextMenu/Place/Entries")->GetScreenArea();
    // Cutting the screen with the menu gives back the whole menu only if no part lies outside. The
    // outer parentheses are needed because the macro would otherwise split its arguments at the
    // commas within the braces.
    EXPECT_EQ((Rect{{0, 0}, Widgets::GetScreenSize()}.Cut(menu)), menu);
    test::Ui::Press("Escape");
    test::GameDriver::Settle();
  }
}

}  // namespace vantor::ui
