#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/LinkedServer.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/StartOptions.h"
#include "game/Diagnostics/CheatSystem.h"
#include "game/Features/Operations/Data/OperationData.h"
#include "game/Features/Operations/Systems/RealTimeEventStartStopSystem.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/Checks/DeepLinkSystem.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/TutorialPlayer.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

struct CheatStoryTest : PlacingFixture {
  void SetUp() override { Device::Current().IsDevelopmentBuild = true; }
  static void OpenCheats() {
    Ui::Press("F9");
    GameDriver::Until([] { return Ui::IsShown("Buttons/Cheats"); });
    Ui::Tap("Buttons/Cheats");
    GameDriver::Until([] { return Ui::IsShown("Outcomes/Gold"); });
    GameDriver::Step(2);
  }
};

TEST_F(CheatStoryTest, TheGoldButtonEndsTheRunningOperation) {
  GameDriver::StartOperation("020_E");
  OpenCheats();
  GameDriver::Picture("cheats");
  const auto caption = Ui::Text("Outcomes/Gold");
  ASSERT_THAT(caption, testing::MatchesRegex(R"(Gold \(<[0-9]{2,3}s\))"));
  const float limit = std::stof(caption.substr(caption.find('<') + 1));
  Ui::Tap("Buttons/VisitPlayer");  // does nothing here
  Ui::Tap("Outcomes/Gold");
  Ui::Press("F9");
  GameDriver::ReachDebriefing();
  const auto& systems = shell::GameBehaviour::Instance->GetGame()->SystemManager;
  EXPECT_EQ(systems.GetSystem<operations::RealTimeEventStartStopSystem>()->GetEventBestTime("020_E"), limit - 1);
}

TEST_F(CheatStoryTest, SkippingTheTutorialEndsInAnHqWithItsDepots) {
  backend::mock::MockServer::NewPlayersGetTutorial = true;
  GameDriver::Start();
  TutorialPlayer::PlayUntil(tutorial::TutorialStepEvent::TutorialStep01_01);
  OpenCheats();
  Ui::Tap("More/SkipTutorial");
  const Ref<shell::WindowManager> ofThisRun = shell::WindowManager::Instance;
  GameDriver::Until([&] { return !ofThisRun; }, 6000);
  GameDriver::ReachHq();
  GameDriver::Picture("skipped");
  EXPECT_FALSE(tutorial::TutorialState::IsTutorialActive);
  for (const std::string unit : {"F_CAR_RW", "R_CAR_NA", "R_CAR_RW", "T_CAR_AW"}) EXPECT_TRUE(Find("B_DEPOT_" + unit)) << unit;
  const auto isNewStreet = [](const auto& tile) {
    return tile->TypeId.Get() == "D_STREET_01" && tile->Position.Get().X == 173 && tile->Position.Get().Y != 113;
  };
  EXPECT_EQ(std::ranges::count_if(Map().Constructions, isNewStreet), 12);
  std::string realm;
  GetBackend()->UserRegistry->GetOrDefault<std::string>("realm", [&](const std::string& stored) { realm = stored; }, {});
  GameDriver::Until([&] { return realm == "main"; });
}

TEST_F(CheatStoryTest, TheMenuVisitsANeighbourAndStartsAnOperation) {
  GameDriver::StoreRichPlayer();
  Enter();
  OpenCheats();
  Ui::Tap("Buttons/VisitPlayer");
  GameDriver::Until([] { return Ui::IsShown("HUD_VisitingHQ") && !GameDriver::Read("Block.WholeBlockActive").As<bool>(); });
  GameDriver::Settle();
  Ui::Tap("Buttons/Cheats");
  GameDriver::Settle();
  Ui::Tap("Buttons/LeavePlayer");
  GameDriver::ReachHq();
  GameDriver::Settle();
  Ui::Tap("Buttons/Cheats");
  GameDriver::Settle();
  const bool hadFrameLimit = shell::QualityManager::HasFrameLimit;
  Ui::Tap("More/FramerateLimiter");
  GameDriver::Step(2);
  EXPECT_NE(shell::QualityManager::HasFrameLimit, hadFrameLimit);
  for (const auto* button : {"Buttons/Cheats", "More/ChooseBackend"}) {
    GameDriver::Settle();
    Ui::Tap(button);
  }
  GameDriver::Settle();
  Ui::Type("Buttons/Operation", "002_E 3");
  GameDriver::Picture("cheats-chooser");
  Ui::Tap("Buttons/StartEvent");
  GameDriver::Until([] { return Ui::IsShown("TapToStart"); });
  const auto& operation = *realtimeoperations::GameSession::Instance().Operation->OperationData;
  EXPECT_EQ(std::pair(operation.ServerId, operation.Difficulty), std::pair(std::string("002_E"), 3));
}

TEST_F(CheatStoryTest, TheOneLinkChangesTheServerForGoodAndDropsTheAccount) {
  Enter();
  backend::auth::AuthStorage::UserName.Set("Commander");
  backend::ServerSettings::Current().ServerChangeDigest = "21-F6-83-12-96-F9-53-D8-E8-AD-B8-98-1A-CE-C9-8A";
  shell::DeepLinkSystem::CheatLinkOpened("vantor://cheat.serverchange?vantor=game.example&qsr=accounts.example");
  EXPECT_EQ(backend::auth::AuthStorage::UserName.Get(), "");
  StartOptions::Current().Server = "";  // as at the next start
  backend::LinkedServer::Apply();
  EXPECT_EQ(StartOptions::Current().Server, "https://game.example/");
  EXPECT_EQ(backend::ServerSettings::Current().CompanionPlatform, "https://accounts.example/");
}

TEST_F(CheatStoryTest, AForeignLinkDoesNotChangeTheServer) {
  Enter();
  const auto server = StartOptions::Current().Server;
  const auto refused = ExpectLogged("Invalid hash");
  shell::DeepLinkSystem::CheatLinkOpened("vantor://cheat.serverchange?vantor=evil.example&qsr=evil.example");
  EXPECT_EQ(StartOptions::Current().Server, server);
  EXPECT_EQ(diagnostics::CheatSystem::ParseUriQuery("?a=1&b&=c&d=&e=f=g"), (std::map<std::string, std::string>{{"a", "1"}, {"e", "f=g"}}));
}

}  // namespace vantor::test
