#include "engine/Graphics/Camera.h"
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Preferences.h"
#include "engine/Widgets/Widgets.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/SupplyCrate/Systems/SupplyCrateSystem.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Quality/BenchmarkSystem.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/Rummager.h"
#include "tests/Support/Story.h"

namespace vantor::test {

// Whatever happens at whatever frame of a change of screen: the player sees something all the time, and finds the way back to the HQ, where
// nothing stays paused or covered.
struct InterruptionStoryTest : testing::Test {
  static constexpr int neighbour = 102;

  static void SetUpTestSuite() {
    constexpr int mostBlackFrames = 2;  // until a picture's scene is loaded
    Ui::AfterFrame = [serve = Ui::AfterFrame, black = 0]() mutable {
      if (serve) serve();
      const auto cameras = World::FindAll<Camera>();
      const bool isSomethingShown = !cameras.empty() || Ui::IsShown("FullScreenBackdrop");
      black = isSomethingShown ? 0 : black + 1;
      if (black == mostBlackFrames + 1) ADD_FAILURE() << "The screen is black.";
    };
  }

  static void Notice(WindowNotice notice) {
    Input::Feed({.Notices = {notice}});
    GameDriver::Step();
  }

  static void Sleep() {
    Time::SetUtc(Time::UtcMilliseconds() + 400'000);
    GameDriver::Step();
  }
};

// What may come at any moment.
static const std::vector<std::pair<const char*, std::function<void()>>> interruptions = {
    {"minimised",
     [] {
       InterruptionStoryTest::Notice(WindowNotice::Paused);
       GameDriver::Step(20);
       InterruptionStoryTest::Notice(WindowNotice::Resumed);
     }},
    {"asleep", &InterruptionStoryTest::Sleep},
    {"Escape", [] { Ui::Press("Escape"); }},
    {"a tap", [] { Ui::Tap(Widgets::GetScreenSize() / 2.f); }},
    {"a message", [] { WindowUtils::ShowInformationDialog("Information.Title", "Syndicate.HqTooLow"); }},
    {"an error", [] { WindowUtils::ShowNetworkErrorDialog(backend::MessageErrorCodes::BACKEND_HQ_VISIT); }},
    {"restart", [] { shell::SceneManager::Instance->RestartGame(); }},
    {"another size",
     [] {
       Ui::SetScreen({1600, 720});
       GameDriver::Step();
       Ui::SetScreen({1280, 720});
     }},
};

// Interrupts whatever is under way once or twice, and tells what happened when.
static std::string Interrupt(std::minstd_rand& chance, int mostFrames) {
  std::string story;
  for (size_t left = 1 + chance() % 2; left > 0; --left) {
    const int frames = int(chance() % (chance() % 2 ? 10 : mostFrames));
    const auto& [name, interrupt] = interruptions[chance() % std::size(interruptions)];
    story += ", after " + std::to_string(frames) + " frames " + name;
    GameDriver::Step(frames);
    if (shell::SceneManager::Instance) interrupt();  // there is none for a moment between two runs
  }
  return story;
}

TEST_F(InterruptionStoryTest, OnePictureFollowsTheOtherFromTheFilmToTheHq) {
  Preferences::Set("ShowIntro", 0);
  GameDriver::Start();
  GameDriver::Until([] { return Ui::IsShown("IntroVideo"); });
  GameDriver::Step(30);
  Ui::Press("Escape");
  GameDriver::ReachHq();
}

TEST_F(InterruptionStoryTest, ARestartReplacesWhateverIsAboutToLoad) {
  GameDriver::StoreRichPlayer();
  Story::Enter();
  for (int frames = 0; frames < 6; ++frames) {
    Story::Send(operations::RealTimeOperationAction::StartRealTimeOperationAtLevel, "start 001_E 1");
    GameDriver::Step(frames);
    GameDriver::Restart();
    GameDriver::ReachHq();
  }
}

template <class System, class... Data>
static void RestartWithout(const std::string& step, core::EventWith<std::type_identity_t<Data>...> departure, Data... data) {
  const auto silent = ExpectLogged(step + " was not answered within a minute");
  Story::Events()->RemoveListeners(shell::GameBehaviour::Instance->GetGame()->SystemManager.GetSystem<System>().Get());
  Story::Send(departure, std::move(data)...);
  GameDriver::Until([] { return GameDriver::IsOpen("FatalError"); });
  GameDriver::Settle();
  Story::Press("Okay");
  GameDriver::ReachHq();
}

TEST_F(InterruptionStoryTest, WhoeverWaitsInVainForALoadingStepCanRestart) {
  GameDriver::StoreRichPlayer();
  Story::Enter();
  using operations::RealTimeOperationAction;
  RestartWithout<shell::BenchmarkSystem>("LoadingEvent.WaitSomeFrames", RealTimeOperationAction::StartRealTimeOperationAtLevel,
                                         std::string("start 001_E 1"));
  RestartWithout<supplycrate::SupplyCrateSystem>("VisitedPlayerEvent.SupplyCrateSystem", visiting::VisitPlayerAction::VisitPlayer,
                                                 New<visiting::VisitPlayerData>(neighbour));
}

TEST_F(InterruptionStoryTest, NothingStopsTheStart) {
  std::minstd_rand chance(1 + GTEST_FLAG_GET(random_seed));  // --gtest_random_seed=N tries others
  Rummager player(chance);
  for (int round = 0; round < 12 && !HasFailure(); ++round) {
    Preferences::Set("ShowIntro", int(chance() % 4 > 0));
    GameDriver::Start();
    Console::Print("The start" + Interrupt(chance, 60));
    GameDriver::Until([] { return bool(shell::SceneManager::Instance); });
    player.ReturnToHq();
    EXPECT_EQ(Time::GetScale(), 1);
    GameDriver::Kill();
  }
}

TEST_F(InterruptionStoryTest, NothingStopsAChangeOfScreen) {
  GameDriver::StoreRichPlayer();
  Story::Enter();
  const std::pair<const char*, std::function<void()>> changes[] = {
      {"to an operation", [] { Story::Send(operations::RealTimeOperationAction::StartRealTimeOperationAtLevel, "start 001_E 1"); }},
      {"from an operation",
       [] {
         GameDriver::StartOperation("001_E");
         Story::Send(operations::RealTimeOperationAction::CancelRealTimeOperation);
       }},
      {"to a visit", [] { Story::Send(visiting::VisitPlayerAction::VisitPlayer, New<visiting::VisitPlayerData>(neighbour)); }},
      {"from a visit",
       [] {
         Story::Visit(neighbour);
         Story::Send(visiting::VisitPlayerAction::LeavePlayer);
       }},
      {"to the map", [] { Story::PressHud("HUD_HQ/Operations"); }},
      {"to a new run", [] { shell::SceneManager::Instance->RestartGame(); }},
  };
  std::minstd_rand chance(1 + GTEST_FLAG_GET(random_seed));  // --gtest_random_seed=N tries others
  Rummager player(chance);
  for (int round = 0; round < 12; ++round) {
    const auto& [change, begin] = changes[chance() % std::size(changes)];
    begin();
    Console::Print(std::string("The change ") + change + Interrupt(chance, 120));
    GameDriver::Until([] { return bool(shell::SceneManager::Instance); });
    GameDriver::Settle();
    player.ReturnToHq();
    GameDriver::Until([] { return Time::GetScale() == 1; });  // the card of an achievement closes by itself
    EXPECT_FALSE(Ui::IsShown("FullScreenBackdrop"));
    if (HasFailure()) return;
    if (!World::HasQuit()) continue;  // the player was asked, and agreed
    GameDriver::Kill();
    Story::Enter();
  }
}

}  // namespace vantor::test
