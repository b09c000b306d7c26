#include <fstream>

#include "engine/Audio/AudioDevice.h"
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/Localization.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/Shell/Checks/VersionCheckSystem.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/InitGameBehaviour.h"
#include "game/Shell/Startup/StartFailure.h"
#include "game/Shell/WindowUtils.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Story.h"
#include "tests/Support/TestContent.h"

namespace vantor::shell {

using test::GameDriver;
using test::Ui;

static const LoadingScreenContext& Screen() { return *SceneManager::Instance->LoadingScreenManager->LoadingScreen; }

TEST(StartTest, TheIntroPlaysAtTheFirstStartOnlyAndCanBeSkipped) {
  Preferences::Set("ShowIntro", 0);
  test::GameDriver::Start();
  test::GameDriver::Step(60);
  EXPECT_FALSE(LoadingSystem::IsGameLoaded);
  GameDriver::Picture("intro");
  test::Ui::Press("Escape");
  test::GameDriver::ReachHq();
  test::GameDriver::Kill();
  test::GameDriver::Start();
  test::GameDriver::Step(3);
  EXPECT_FALSE(test::Ui::IsShown("IntroVideo"));
}

TEST(StartTest, TheProgramReachesTheHqBehindTheLoadingScreen) {
  GameDriver::Start();
  GameDriver::Until([] { return SceneManager::Instance && SceneManager::Instance->LoadingScreenManager->IsShown(); });
  EXPECT_EQ(Screen().LoadingProgress, 0);
  GameDriver::Picture("loading");
  float last = 0;
  GameDriver::Until([&] {
    EXPECT_GE(Screen().LoadingProgress, last);
    last = Screen().LoadingProgress;
    return bool(LoadingSystem::IsHQLoaded);
  });
  GameDriver::ReachHq();
  EXPECT_EQ(Screen().LoadingProgress, 1);
  EXPECT_EQ(World::GetMainScene()->Name, "GameScene");
}

// Nothing of the old run survives, and the new one gets as far.
TEST(StartTest, ARestartBeginsAnewInTheSameProcess) {
  GameDriver::Start();
  GameDriver::ReachHq();
  const Ref<core::Game> firstGame = GameBehaviour::Instance->GetGame();
  const Ref<GameContext> firstRoot = GameContextBehaviour::Instance->GetGameRootContext();
  const Ref<SceneManager> firstManager = SceneManager::Instance;
  const auto countObjects = [] { return World::FindAll<Behaviour>(true).size(); };
  const auto objects = countObjects();

  GameDriver::Restart();
  EXPECT_FALSE(LoadingSystem::IsHQLoaded);
  EXPECT_FALSE(firstManager);
  EXPECT_FALSE(firstGame);
  EXPECT_FALSE(firstRoot);

  GameDriver::ReachHq();
  EXPECT_EQ(countObjects(), objects);
}

TEST(StartTest, AKilledGameFindsWhatWasStored) {
  GameDriver::Start();
  Preferences::Set("Stored", 1);
  GameDriver::ReachHq();
  Preferences::Set("Lost", 1);
  GameDriver::Kill();
  EXPECT_TRUE(World::FindAll<Behaviour>(true).empty());
  GameDriver::Start();
  GameDriver::ReachHq();
  EXPECT_TRUE(Preferences::Has("Stored"));
  EXPECT_FALSE(Preferences::Has("Lost"));
}

TEST(StartTest, ADeviceThatWakesUpFirstFindsItsNetwork) {
  test::GameServer server;
  GameDriver::Start();
  GameDriver::ReachHq();
  const Ref<SceneManager> manager = SceneManager::Instance;
  for (const char* route : {"GET /", "GET /online"}) server.Http.Break(route, test::HttpServer::Fault::Cut);
  GameDriver::PutAside(300);
  GameDriver::Until([&] { return !manager; });
  GameDriver::Until([] { return SceneManager::Instance->LoadingScreenManager->IsShown(); });
  EXPECT_EQ(Screen().WaitingReason.Get(), "Hourglass.NoConnection");
  GameDriver::ReachHq();
}

TEST(StartTest, OnlyALongPauseOutsideAnOperationBeginsAnew) {
  GameDriver::StartOperation("001_E");
  const Ref<SceneManager> manager = SceneManager::Instance;
  GameDriver::PutAside(3000);
  ASSERT_TRUE(manager);
  EXPECT_EQ(Time::GetScale(), 1);
  test::Story::Send(operations::RealTimeOperationAction::CancelRealTimeOperation);
  GameDriver::LeaveOperation();
  GameDriver::PutAside(299);
  EXPECT_TRUE(manager);
  GameDriver::PutAside(300);
  EXPECT_FALSE(manager);
  GameDriver::ReachHq();

  const Ref<SceneManager> next = SceneManager::Instance;
  Time::SetUtc(Time::UtcMilliseconds() + 300'000);  // the device was asleep
  GameDriver::Step(3);
  EXPECT_FALSE(next);
}

TEST(StartTest, NothingCoversAFatalErrorNorDoesAChangeOfSceneCloseIt) {
  GameDriver::StoreRichPlayer();
  test::Story::Enter();
  const Ref<SceneManager> manager = SceneManager::Instance;
  test::Story::Send(input::BlockEvent::BlockEverything, true);
  test::Story::Send(operations::RealTimeOperationAction::StartRealTimeOperationAtLevel, "start 001_E 1");
  GameDriver::Until([] { return SceneManager::Instance->LoadingScreenManager->IsShown(); });
  WindowUtils::ShowNetworkErrorDialog(backend::MessageErrorCodes::BACKEND_HQ_VISIT);
  GameDriver::Until([] { return World::GetMainScene()->Name == SceneManager::RealTimeSceneId; });
  GameDriver::Step(60);
  WindowUtils::ShowInformationDialog("Information.Title", "Syndicate.HqTooLow");
  GameDriver::Settle();
  GameDriver::Picture("fatal-error");
  Ui::Tap("FatalError/Dialog/Frame/Content/Buttons/Okay");
  GameDriver::Until([&] { return !manager && SceneManager::Instance; });
  GameDriver::ReachHq();
}

TEST(StartTest, LoadingGoesOnWhileTheGameIsMinimised) {
  GameDriver::Start();
  GameDriver::Until([] { return SceneManager::Instance && SceneManager::Instance->LoadingScreenManager->IsShown(); });
  Input::Feed({.Notices = {WindowNotice::Paused}});
  GameDriver::Until([] { return bool(LoadingSystem::IsGameLoaded); });
  Input::Feed({.Notices = {WindowNotice::Resumed, WindowNotice::Paused}});  // a short look at it
  GameDriver::Until([] { return bool(LoadingSystem::IsHQLoaded); });
  GameDriver::Step(10);
  EXPECT_EQ(Time::GetScale(), 0);
  EXPECT_TRUE(AudioDevice::Get().IsMuted());
  EXPECT_FALSE(QualityManager::HasResolutionFactor()) << "how fast the device draws is not known yet";
  Input::Feed({.Notices = {WindowNotice::Resumed}});
  GameDriver::StartOperation("020_E");
  EXPECT_EQ(Time::GetScale(), 1);
  EXPECT_FALSE(AudioDevice::Get().IsMuted());
  EXPECT_TRUE(QualityManager::HasResolutionFactor());
}

// Longer than loading may take.
static void Minimise() {
  Input::Feed({.Notices = {WindowNotice::Paused}});
  GameDriver::Step(70 * 30);
  Input::Feed({.Notices = {WindowNotice::Resumed}});
  EXPECT_FALSE(GameDriver::IsOpen("FatalError"));
}

TEST(StartTest, AnOperationCanLoadInTheBackground) {
  const auto isLoading = [] { return SceneManager::Instance->LoadingScreenManager->IsShown(); };
  GameDriver::StoreRichPlayer();
  test::Story::Enter();
  test::Story::Send(operations::RealTimeOperationAction::StartRealTimeOperationAtLevel, "start 001_E 1");
  GameDriver::Until(isLoading);
  Minimise();
  GameDriver::BeginLoadedOperation();
  test::Story::Send(operations::RealTimeOperationAction::CancelRealTimeOperation);
  GameDriver::Until(isLoading);
  Minimise();
  GameDriver::LeaveOperation();
}

TEST(StartTest, WhoeverWaitsForALineCanQuit) {
  InitGameBehaviour::AwaitedServer = "http://127.0.0.1:9";
  GameDriver::Start();
  GameDriver::Step(60);
  Ui::Press("Escape");
  GameDriver::Settle();
  Ui::Tap("Okay");
  EXPECT_TRUE(World::HasQuit());
}

TEST(StartTest, AMissingSceneEndsInAMessageThatLeadsBackToTheHq) {
  const auto provoked = test::ExpectLogged("scenes/Nowhere.xml");
  GameDriver::Start();
  GameDriver::ReachHq();
  const Ref<SceneManager> manager = SceneManager::Instance;
  SceneManager::Instance->ChangeScene("Nowhere");
  GameDriver::Until([] { return GameDriver::IsOpen("FatalError"); });
  GameDriver::Settle();
  GameDriver::Picture("missing-scene");
  Ui::Tap("Okay");
  GameDriver::Until([&] { return !manager && SceneManager::Instance; });
  GameDriver::ReachHq();
}

TEST(StartTest, ADeviceThatIsTooWeakEndsInAMessageThatQuits) {
  const test::TestContent content;
  std::ofstream(Resources::GetRoot() / "settings/KnownDevices.xml") << R"(<KnownDevices Unsupported="Brick"/>)";
  Device::Current().Model = "Brick";
  GameDriver::Start();
  GameDriver::Until([] { return WindowManager::Instance && GameDriver::IsOpen("FatalError"); });
  GameDriver::Settle();
  Ui::Tap("Okay");
  GameDriver::Until([] { return World::HasQuit(); });
  EXPECT_FALSE(LoadingSystem::IsGameLoaded);
}

TEST(StartTest, DamagedAndMissingTablesEndInAMessageForThePlayer) {
  const test::TestContent content;
  const auto table = Resources::GetRoot() / "server/buildings.json";
  std::ofstream(table) << "{";
  for (const auto* fault : {"buildings.json: [json.exception.parse_error", "buildings.json: it is missing"}) {
    const auto provoked = test::ExpectLogged(fault);
    GameDriver::Start();
    GameDriver::Until([] { return World::HasQuit(); });
    EXPECT_EQ(std::exchange(StartFailure::Reason, ""), Localization::Get("Error.GameDamaged"));
    std::filesystem::remove(table);
    GameDriver::Kill();
  }
}

TEST(StartTest, TheReasonForAFailedStartReadsAsInItsDialog) {
  GameDriver::Start();
  GameDriver::Until([] { return bool(WindowManager::Instance); });
  WindowUtils::ShowNetworkErrorDialog(backend::MessageErrorCodes::BACKEND_USER_GET);
  EXPECT_TRUE(StartFailure::Reason.ends_with(" 361")) << StartFailure::Reason;
}

TEST(StartTest, AFeatureThatNeverAnswersEndsInAMessage) {
  const auto provoked = test::ExpectLogged("not answered within a minute");
  GameDriver::Start();
  GameDriver::Until([] { return GameBehaviour::Instance && GameBehaviour::Instance->GetGame(); });
  const auto& game = *GameBehaviour::Instance->GetGame();
  game.EventManager->RemoveListeners(game.SystemManager.GetSystem<shell::VersionCheckSystem>().Get());
  GameDriver::Until([] { return GameDriver::IsOpen("FatalError"); });
}

}  // namespace vantor::shell
