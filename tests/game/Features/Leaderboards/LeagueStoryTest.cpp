#include "game/Backend/Mock/MockBackend.h"
#include "game/Backend/Mock/MockDailyScore.h"
#include "game/Backend/Mock/MockLeagues.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/Ui.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

// These arrange points on the offline server, so they don't run on the test server.
struct OfflineLeagueStory : PlacingFixture {
  static constexpr int day = 86400;

  static backend::mock::MockServer& Server() { return *dynamic_cast<backend::mock::MockBackend&>(*GetBackend()).GetServer(); }

  static void EarnSeasonPoints(int points) {
    Server().Leagues->AddOperationPoints(points);
    Send(player::PlayerAction::UpdateAfterRTE);
    GameDriver::Step(30);
  }

  static void ComeBackAfter(int seconds) {
    Earn(1);  // the server stores its state with an answer
    GameDriver::Kill();
    Time::SetUtc(Time::UtcMilliseconds() + int64_t{seconds} * 1000);
    GameDriver::Start();
  }

  static void WaitFor(const std::string& widget) {
    GameDriver::Until([&] { return Ui::IsShown(widget); });
    GameDriver::Step(60);
  }
};

TEST_F(OfflineLeagueStory, TheLadderIsFilteredAndTheLeagueShowsThePlayer) {
  Ui::Tap("Side/Leaderboards");
  WaitFor("PlayerLadder/List/Items/Row");
  EXPECT_EQ(Ui::FindAll("PlayerLadder/List/Items/Row").size(), 36u);
  GameDriver::Picture("leagues-ladder");
  Ui::Tap("Filters/Friends");
  GameDriver::Step(20);
  EXPECT_EQ(Ui::FindAll("PlayerLadder/List/Items/Row").size(), 4u);
  Ui::Tap("Tabs/PlayerLeague");
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("PlayerLeague/Empty"));
  GameDriver::Picture("leagues-empty");

  EarnSeasonPoints(5000);
  ComeBackAfter(1);
  GameDriver::ReachHq();
  Ui::Tap("Side/Leaderboards");
  WaitFor("PlayerLadder/List/Items/Row");
  Ui::Tap("Tabs/PlayerLeague");
  GameDriver::Settle();
  GameDriver::Picture("leagues-league");
  EXPECT_TRUE(Ui::IsShown("PlayerLeague/Table/List/Items/Row/Own"));
}

TEST_F(OfflineLeagueStory, ASeasonAmongTheBestIsCelebratedOnce) {
  EarnSeasonPoints(5000);
  ComeBackAfter(7 * day);
  WaitFor("LeagueEnd/Dialog/Frame/Content/Okay");
  GameDriver::Picture("leagues-end");
  EXPECT_EQ(Ui::Text("Player/Card/Lines/Rank"), "Rank 1 with 5,000 points");

  Ui::Tap("Halves/Player/Overview");
  WaitFor("Levels/Level");
  Ui::Tap(*Ui::FindAll("Levels/Level").at(2));
  EXPECT_EQ(Ui::Text("Inside/Rewards/Credits"), "60");
  GameDriver::Picture("leagues-overview");
  Ui::Tap("LeagueOverview/Dialog/Frame/Close");
  GameDriver::Settle();

  Ui::Tap("LeagueEnd/Dialog/Frame/Content/Okay");
  WaitFor("LeagueStart/Dialog/Frame/Content/Okay");
  GameDriver::Picture("leagues-start");
  EXPECT_EQ(Ui::Text("Player/Card/Lines/Level"), "League 2");
  Ui::Tap("LeagueStart/Dialog/Frame/Content/Okay");
  GameDriver::Step(90);

  ComeBackAfter(1);
  GameDriver::ReachHq();
  GameDriver::Step(90);
  EXPECT_FALSE(Ui::IsShown("LeagueEnd/Dialog/Frame/Content/Okay"));
}

TEST_F(OfflineLeagueStory, AWinningSyndicatePaysItsMembers) {
  Earn(50000, 1000);
  const auto hq = Find("B_HQ");
  Upgrade(*hq);
  PassTime(static_cast<int>(hq->UpgradeTime) + 1);
  ComeBackAfter(1);
  GameDriver::ReachHq();

  auto& own = Server().State.Syndicate;
  own.Syndicate.Id = "77";
  own.Syndicate.Title = "Rescuers";
  own.Syndicate.IconId = 3;
  own.Syndicate.Status = "open";
  own.Members[Server().State.PlayerStatus.Id] = "leader";
  const int emeralds = Emeralds();
  EarnSeasonPoints(50000);
  ComeBackAfter(7 * day);
  WaitFor("LeagueEnd/Dialog/Frame/Content/Okay");
  GameDriver::Picture("leagues-end-syndicate");
  EXPECT_EQ(Ui::Text("Syndicate/Card/Lines/Share"), "Your share: 3 emeralds");
  EXPECT_EQ(Emeralds(), emeralds + 3);

  Ui::Tap("LeagueEnd/Dialog/Frame/Content/Okay");
  WaitFor("LeagueStart/Dialog/Frame/Content/Okay");
  EXPECT_EQ(Ui::Text("Syndicate/Card/Lines/Level"), "League 2");
  Ui::Tap("LeagueStart/Dialog/Frame/Content/Okay");
  GameDriver::Step(60);
  Ui::Tap("Side/Leaderboards");
  WaitFor("PlayerLadder/List/Items/Row");
  Ui::Tap("Tabs/SyndicateLeague");
  GameDriver::Settle();
  GameDriver::Picture("leagues-syndicates");
  EXPECT_TRUE(Ui::IsShown("SyndicateLeague/Table/List/Items/Row/Own"));
}

TEST_F(OfflineLeagueStory, YesterdaysPointsPayEmeraldsOnce) {
  const int emeralds = Emeralds();
  Server().DailyScore->AddOperationPoints(90);
  ComeBackAfter(day);
  WaitFor("Days/Day/Claim");
  GameDriver::Picture("leagues-daily");
  Ui::Tap("Days/Day/Claim");
  GameDriver::Until([&] { return Emeralds() == emeralds + 6; }, 90);

  ComeBackAfter(1);
  GameDriver::ReachHq();
  EXPECT_FALSE(Ui::IsShown("Days/Day"));
  EXPECT_EQ(Emeralds(), emeralds + 6);
}

}  // namespace vantor::test
