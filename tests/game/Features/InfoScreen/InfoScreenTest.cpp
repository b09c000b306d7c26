#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Backend/ServerSettings.h"
#include "game/Features/InfoScreen/Contexts/InfoScreenWindowContext.h"
#include "game/Features/InfoScreen/Data/ScreenType.h"
#include "game/Features/InfoScreen/Events/InfoScreenEvents.h"
#include "game/Features/InfoScreen/Systems/InfoScreenSystem.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/TestContent.h"

namespace vantor::infoscreen {

using test::GameDriver;
using test::Ui;

TEST(InfoScreenTest, EachAnnouncementComesOnceInASeason) {
  GameDriver::Start();
  GameDriver::ReachHq();
  for (const int number : {1, 2, 3}) EXPECT_TRUE(InfoScreenSystem::IsScreenNumberBlocked(number)) << "the HQ is too small for that";
  GameDriver::Kill();
  const auto server = New<backend::mock::MockServer>();
  for (auto& [id, construction] : server->State.Constructions.Constructions)
    if (construction.TypeId == "B_HQ") construction.Level = 5;
  server->Save();
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto isOpen = [](const char* window) { return GameDriver::IsOpen(window); };
  const auto ask = [](ScreenType type) {
    shell::GameBehaviour::Instance->GetGame()->EventManager->QueueEvent(InfoScreenEvent::OpenInfoScreen, type);
  };
  for (const auto* next : {"InfoScreen04", "InfoScreen02", "InfoScreen01"}) {
    ask(ScreenType::Start);
    GameDriver::Until([&] { return isOpen(next) && Ui::IsShown(std::string(next) + "/Dialog/Frame"); });
    Ui::Press("Escape");
    GameDriver::Until([&] { return !isOpen(next); });
  }
  ask(ScreenType::Start);
  GameDriver::Step(90);
  EXPECT_FALSE(isOpen("InfoScreen04"));
  ask(ScreenType::Rte);
  GameDriver::Until([&] { return isOpen("InfoScreen03"); });
}

TEST(InfoScreenTest, NobodyIsAskedToLinkWhatIsLinked) {
  GameDriver::Start();
  GameDriver::ReachHq();
  for (const int number : {5, 6}) EXPECT_FALSE(InfoScreenSystem::IsScreenNumberBlocked(number));
  backend::auth::AuthStorage::GC_PlayerID.Set("9000");
  EXPECT_TRUE(InfoScreenSystem::IsScreenNumberBlocked(5));
  EXPECT_FALSE(InfoScreenSystem::IsScreenNumberBlocked(6)) << "friends are found on Facebook";
  backend::auth::AuthStorage::FB_PlayerID.Set("9000");
  EXPECT_TRUE(InfoScreenSystem::IsScreenNumberBlocked(6));
}

TEST(InfoScreenTest, AnEmergencyNoticeNeedsAText) {
  const auto provoked = test::ExpectLogged("No emergency text found");
  test::TestContent content;
  content.Set("EMERGENCY_SCREEN_TEXT_ENGLISH", nullptr);
  GameDriver::Start();
  GameDriver::ReachHq();
  EXPECT_TRUE(InfoScreenSystem::IsScreenNumberBlocked(InfoScreenSystem::EmergencyNumber));
}

TEST(InfoScreenReviewTest, IsOfferedOnlyIfTheGameIsInAStore) {
  test::GameDriver::Start();
  test::GameDriver::ReachHq();
  for (const std::string page : {"", "https://example.com/review"}) {
    backend::ServerSettings::Current().ReviewPage = page;
    const auto window = shell::WindowManager::Instance->OpenWindow("InfoScreen20", New<infoscreen::InfoScreenWindowContext>());
    test::GameDriver::Settle();
    test::GameDriver::Picture("infoscreen-review");
    EXPECT_EQ(test::Ui::IsShown("Review"), !page.empty());
    shell::WindowManager::Instance->CloseWindow(window);
    test::GameDriver::Settle();
  }
}

}  // namespace vantor::infoscreen
