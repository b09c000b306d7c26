#include <random>

#include "engine/Input/Input.h"
#include "engine/Widgets/Button.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Shell/ApplicationPauseBehavior.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowContext.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/RingMenu/RingMenuContext.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

// Whatever covers a running operation holds it up, in whatever order and at whatever moment the player opens, covers, minimises and closes.
struct PauseStoryTest : testing::Test {
  static bool IsCovered() {
    const auto isInFront = [](const auto& window) {
      return As<shell::WindowContext>(window->Context) || As<ui::RingMenuContext>(window->Context);
    };
    return Ui::IsShown("HUD_Supervisor/Big") || std::ranges::any_of(shell::WindowManager::Instance->GetWindows(), isInFront);
  }

  static void TapIfPossible(std::string_view name) {
    for (const auto& widget : Ui::FindAll(name))
      if (As<Button>(widget) && widget->IsUsable() && Ui::IsReachable(*widget)) return Ui::Tap(*widget);
  }

  void Minimise(bool minimise) {
    isMinimised = minimise;
    Input::Feed({.Notices = {minimise ? WindowNotice::Paused : WindowNotice::Resumed}});
    GameDriver::Step();
  }

  bool isMinimised = false;
};

TEST_F(PauseStoryTest, PlayRestsAsLongAsSomethingCoversIt) {
  GameDriver::StartOperation("001_E");
  GameDriver::Settle();
  const auto show = [](const char* text) { WindowUtils::ShowInformationDialog("Information.Title", text); };
  const std::vector<std::function<void()>> moves = {
      [&] { Minimise(!isMinimised); },
      [show] { show("Syndicate.HqTooLow"); },
      [show] { show("Syndicate.TooManyMembers"); },
      [] { Story::Events()->QueueEvent(supervisors::SupervisorsEvent::ShowHint, std::string("Errands.Nothing")); },
      [] { Story::Events()->QueueEvent(supervisors::SupervisorsEvent::DismissHint); },
      [] { Ui::Press("Escape"); },
      [] { Ui::Tap(glm::vec2(20, 300)); },  // beside whatever is open
      [] { TapIfPossible("HUD_Operation/Settings"); },
      [] { TapIfPossible("SettingsPanel/Options"); },
      [] { TapIfPossible("SettingsPanel/Help"); },
      [] { TapIfPossible("List/Objective"); },
      [] { TapIfPossible("Currencies/Emeralds"); },
      [] { TapIfPossible("Content/Units/Unit"); },
      [] { TapIfPossible("Dialog/Frame/Close"); },
      [] { TapIfPossible("Dialog/Frame/Back"); },
  };
  std::minstd_rand chance(1 + GTEST_FLAG_GET(random_seed));  // --gtest_random_seed=N tries others
  int timesCovered = 0;
  for (int round = 0; round < 60; ++round) {
    for (size_t count = chance() % 5; count > 0; --count) {
      moves[chance() % moves.size()]();
      GameDriver::Step(int(chance() % 8));
    }
    GameDriver::Settle();
    timesCovered += IsCovered();
    ASSERT_EQ(Time::GetScale() == 0, isMinimised || IsCovered()) << "in round " << round << ". " << GameDriver::ListWindows();
  }
  EXPECT_GT(timesCovered, 20);
  Minimise(false);
  GameDriver::Until([] {
    if (IsCovered()) Ui::Press("Escape");
    GameDriver::Settle();
    return !IsCovered();
  });
  EXPECT_EQ(Time::GetScale(), 1);
}

// Both who asked learn that it was closed.
TEST_F(PauseStoryTest, AMessageThatAChangeOfSceneTakesAwayComesAgain) {
  GameDriver::StartOperation("001_E");
  int timesClosed = 0;
  for (int caller = 0; caller < 2; ++caller)
    WindowUtils::ShowErrorDialog("Information.Title", "Syndicate.HqTooLow", [&](const Value&) { ++timesClosed; }, true);
  GameDriver::Settle();
  Story::Events()->QueueEvent(operations::RealTimeOperationEvent::OperationFinished);
  GameDriver::Until([] { return !GameDriver::IsOpen("Information"); });
  GameDriver::Until([] { return GameDriver::IsOpen("HUD_HQ") && GameDriver::IsOpen("Information"); }, 1000);
  GameDriver::Settle();
  EXPECT_EQ(timesClosed, 0);
  Ui::Press("Escape");
  GameDriver::Until([] { return !GameDriver::IsOpen("Information"); });
  EXPECT_EQ(timesClosed, 2);
}

TEST_F(PauseStoryTest, WhoeverLeavesBetweenTwoRunsIsAwayInTheNext) {
  Story::Enter();
  shell::SceneManager::Instance->RestartGame();
  GameDriver::Until([] { return !shell::SceneManager::Instance; });
  Minimise(true);
  GameDriver::Until([] { return shell::SceneManager::Instance && GameDriver::IsOpen("HUD_HQ"); }, 3000);
  EXPECT_EQ(Time::GetScale(), 0);
  const Ref<shell::SceneManager> ofThisRun = shell::SceneManager::Instance;
  GameDriver::MoveClock(shell::ApplicationPauseBehavior::RestartAppTime);
  Minimise(false);
  GameDriver::Until([&] { return !ofThisRun && shell::SceneManager::Instance; });
}

TEST_F(PauseStoryTest, TheNextButtonWorksAsSoonAsTheLastWindowIsClosed) {
  GameDriver::StartOperation("001_E");
  for (const char* button : {"SettingsPanel/Options", "SettingsPanel/Help"}) {
    TapIfPossible("HUD_Operation/Settings");
    GameDriver::Step(8);
    TapIfPossible(button);
    GameDriver::Step(40);
    EXPECT_TRUE(IsCovered()) << button;
    Ui::Press("Escape");
    GameDriver::Step(2);
  }
}

TEST_F(PauseStoryTest, ALoadedOperationWaitsBehindItsBriefing) {
  GameDriver::StoreRichPlayer();
  Story::Enter();
  Story::Send(operations::RealTimeOperationAction::StartRealTimeOperationAtLevel, std::string("start 001_E 1"));
  const auto& screen = *shell::SceneManager::Instance->LoadingScreenManager;
  GameDriver::Until([&] { return screen.IsShown(); });
  Minimise(true);
  GameDriver::Until([&] { return !screen.LoadingScreen->IgnoreTouch; });
  Minimise(false);
  Ui::Press("Escape");  // asks whether to quit
  GameDriver::Settle();
  Ui::Press("Escape");
  GameDriver::Settle();
  GameDriver::Step(300);
  EXPECT_EQ(GameDriver::Read("RealTime.OperationTime"), Value(0.f));
  GameDriver::BeginLoadedOperation();
  EXPECT_EQ(Time::GetScale(), 1);
}

}  // namespace vantor::test
