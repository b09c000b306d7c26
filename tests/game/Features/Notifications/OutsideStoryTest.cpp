#include "engine/Audio/Mute.h"
#include "engine/Input/Input.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Notifications.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Advertising/Providers/DummyAdvertisingProvider.h"
#include "game/Features/Advertising/Providers/GoogleAdvertisingProvider.h"
#include "game/Features/Analytics/Data/AnalyticsSink.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/EducationCenter/Contexts/EducationCenterContext.h"
#include "game/Shell/WindowManager.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

using analytics::AnalyticsSink;
using testing::HasSubstr;

struct OutsideStoryTest : PlacingFixture {
  static void Notice(WindowNotice notice) {
    RawInput input;
    input.Notices = {notice};
    Input::Feed(input);
    GameDriver::Step(2);
  }
  static auto CountWaiting(const std::string& text) {
    return std::ranges::count_if(Notifications::GetWaiting(), [&](const auto& each) { return each.Text.find(text) != std::string::npos; });
  }
  static int StartHqUpgrade() {
    Earn(50000, 1000);
    Upgrade(*Find("B_HQ"));
    return static_cast<int>(Find("B_HQ")->UpgradeTime);
  }
  static std::string ReadAnalytics() { return Files::Persistent().Read(AnalyticsSink::FileName).value_or(""); }
  std::vector<std::string> shown;
};

TEST_F(OutsideStoryTest, AnUpgradeThatThePlayerSeesIsTrackedButNotNotified) {
  Notifications::Shower = [this](const Notification& notification) { shown.push_back(notification.Text); };
  const int seconds = StartHqUpgrade();
  EXPECT_EQ(CountWaiting("has reached level 2"), 1);
  PassTime(static_cast<int>(Find("B_HQ")->UpgradeTime) - 4);
  EXPECT_EQ(CountWaiting("has reached level 2"), 0);
  PassTime(seconds);
  GameDriver::Settle();
  EXPECT_THAT(shown, testing::Not(testing::Contains(HasSubstr("level 2"))));
  EXPECT_THAT(ReadAnalytics(), testing::AllOf(HasSubstr("\"construction.upgraded\""), HasSubstr("\"hq_upgrade\"")));
}

TEST_F(OutsideStoryTest, APlayerWhoIsAwayIsNotifiedAndRemindedOnce) {
  Notifications::Shower = [this](const Notification& notification) { shown.push_back(notification.Text); };
  const int seconds = StartHqUpgrade();
  Notice(WindowNotice::FocusLost);
  Notice(WindowNotice::FocusLost);
  EXPECT_EQ(CountWaiting("miss their commander"), 1);
  PassTime(seconds - 4);
  PassTime(6);
  EXPECT_THAT(shown, testing::Contains(HasSubstr("has reached level 2")));
  Notice(WindowNotice::FocusGained);
  EXPECT_EQ(CountWaiting("miss their commander"), 0);
}

TEST_F(OutsideStoryTest, APlayerIsStillAwayAfterTheGameHasStartedAgain) {
  Notifications::Shower = [this](const Notification& notification) { shown.push_back(notification.Text); };
  const int seconds = StartHqUpgrade();
  Notice(WindowNotice::FocusLost);
  GameDriver::Restart();
  GameDriver::ReachHq();
  EXPECT_EQ(CountWaiting("miss their commander"), 1);
  PassTime(seconds);
  EXPECT_THAT(shown, testing::Contains(HasSubstr("has reached level 2")));
}

TEST_F(OutsideStoryTest, AVisitDoesNotNotifyTwice) {
  StartHqUpgrade();
  Visit(102);
  EXPECT_EQ(CountWaiting("has reached level 2"), 1);
  GoHome();
  EXPECT_EQ(CountWaiting("has reached level 2"), 1);
}

TEST_F(OutsideStoryTest, SoundComesBackAfterAFilmThatWasBrokenOff) {
  const auto countMuted = [] { return std::ranges::count_if(ValuesOf<AudioChannelType>(), Mute::IsOn); };
  Send(advertising::AdvertisingEvent::ShowVideoAdvertisment);
  GameDriver::Settle();
  EXPECT_EQ(countMuted(), 2);
  shell::WindowManager::Instance->CloseWindow(shell::WindowManager::Instance->GetWindow("IntroVideo"));
  GameDriver::Settle();
  EXPECT_EQ(countMuted(), 0);
}

TEST_F(OutsideStoryTest, TheRewardComesWithoutAFilmOnlyAfterLoadsHaveFailedForLong) {
  struct BrokenService : advertising::IAdService {
    void Load(advertising::AdKind, std::function<void(bool)> onAnswer) override { onAnswer(false); }
    void Show(advertising::AdKind, std::function<void(bool)>) override { ADD_FAILURE(); }
  };
  const auto provider = New<advertising::GoogleAdvertisingProvider>(Events(), New<BrokenService>(), 120.f);
  provider->LoadVideo();
  for (const std::string answer : {"AdNotLoaded", "NoAdAvailable"}) {
    provider->Update(100);
    provider->ShowVideoAdvertisment();
    EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Error.EducationCentre." + answer));
    GameDriver::Settle();
    shell::WindowManager::Instance->CloseWindow(shell::WindowManager::Instance->GetWindow("Information"));
    GameDriver::Settle();
  }
}

TEST_F(OutsideStoryTest, OnlyRewardedVideosPay) {
  const auto& center = *Root()->EducationCenter;
  Send(advertising::AdvertisingEvent::ShowInterstitialAdvertisment);
  GameDriver::Until([] { return Ui::IsShown("IntroVideo"); });
  GameDriver::Until([] { return !Ui::IsShown("IntroVideo"); });
  EXPECT_FALSE(center.RewardAvailable);
  EXPECT_THAT(ReadAnalytics(), HasSubstr("startinterstitial"));

  const auto dummy = New<advertising::DummyAdvertisingProvider>(Events());
  dummy->Update(5);
  dummy->ShowVideoAdvertisment();
  GameDriver::Step(2);
  EXPECT_TRUE(center.RewardAvailable);
}

TEST_F(OutsideStoryTest, TheFirstTenActionsAreReportedOnce) {
  for (int i = 0; i < 25; ++i) analytics::TrackFeature(*Events(), "shop", "", "open");
  GameDriver::Step(2);
  const auto lines = ReadAnalytics();
  EXPECT_THAT(lines, HasSubstr(R"("10.action":"vantor.shop.open")"));
  EXPECT_EQ(lines.find("user.first_events"), lines.rfind("user.first_events"));
}

TEST_F(OutsideStoryTest, TheAnalyticsFileKeepsItsNewestLinesWithinItsBound) {
  AnalyticsSink sink;
  for (int line = 0; line < 400; ++line) sink.Write("event", std::string(1000, 'x') + std::to_string(line), {});
  EXPECT_LE(ReadAnalytics().size(), AnalyticsSink::MostBytes);
  EXPECT_THAT(ReadAnalytics(), testing::AllOf(testing::StartsWith("{"), HasSubstr("x399")));
}

}  // namespace vantor::test
