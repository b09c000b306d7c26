#include "engine/Storage/Device.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Diagnostics/CheatSystem.h"
#include "game/Features/Operations/Systems/RealTimeEventStartStopSystem.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/Checks/DeepLinkSystem.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Startup/StartOptions.h"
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
    GameDriver::Until([] { return Ui::IsShown("Buttons/Gold"); });
    GameDriver::Step(2);
  }
};

TEST_F(CheatStoryTest, TheGoldButtonEndsTheRunningOperation) {
  GameDriver::StartOperation("020_E");
  OpenCheats();
  GameDriver::Picture("cheats");
  const auto caption = Ui::Text("Buttons/Gold");
  ASSERT_THAT(caption, testing::MatchesRegex(R"(Gold \(<[0-9]{2,3}s\))"));
  const float limit = std::stof(caption.substr(caption.find('<') + 1));
  Ui::Tap("Buttons/Gold");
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
  Ui::Tap("Buttons/SkipTutorial");
  const Ref<shell::WindowManager> ofThisRun = shell::WindowManager::Instance;
  GameDriver::Until([&] { return !ofThisRun; }, 6000);
  GameDriver::ReachHq();
  GameDriver::Picture("skipped");
  EXPECT_FALSE(tutorial::TutorialState::IsTutorialActive);
  for (const std::string unit : {"F_CAR_RW", "R_CAR_NA", "R_CAR_RW", "T_CAR_AW"}) EXPECT_TRUE(Find("B_DEPOT_" + unit)) << unit;
}

TEST_F(CheatStoryTest, AForeignLinkDoesNotChangeTheServer) {
  Enter();
  const auto server = shell::StartOptions::Current().Server;
  const auto refused = ExpectLogged("Invalid hash");
  shell::DeepLinkSystem::CheatLinkOpened("vantor://cheat.serverchange?vantor=evil.example&qsr=evil.example");
  EXPECT_EQ(shell::StartOptions::Current().Server, server);
  EXPECT_EQ(diagnostics::CheatSystem::ParseUriQuery("?a=1&b&=c&d=&e=f=g"), (std::map<std::string, std::string>{{"a", "1"}, {"e", "f=g"}}));
}

}  // namespace vantor::test
