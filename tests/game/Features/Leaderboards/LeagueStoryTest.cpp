#include <gmock/gmock.h>

#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/Mock/MockDailyScore.h"
#include "game/Backend/Mock/MockLeagues.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Leaderboards/Contexts/LadderContexts.h"
#include "game/Features/Leaderboards/Contexts/LeaderboardContext.h"
#include "game/Features/Leaderboards/Contexts/LeagueContexts.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Features/Leaderboards/Systems/LeaderboardTimerSystem.h"
#include "game/Features/Leaderboards/Utils/LeagueForecast.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/game/Features/Syndicate/SyndicateFixture.h"

namespace vantor::test {

struct LeagueStoryTest : SyndicateFixture {
  static constexpr int day = 86400;

  static void EarnSeasonPoints(int points) {
    Server().Leagues->AddOperationPoints(points);
    Send(player::PlayerAction::UpdateAfterRTE);
    GameDriver::Until([] { return !CelebratedSeason().empty(); });
  }
  static std::string CelebratedSeason() { return State().Registry["celebrated_season"]; }

  static void ComeBackAfter(int seconds) {
    Earn(1);  // the server stores its state with an answer
    GameDriver::Kill();
    GameDriver::MoveClock(seconds);
    GameDriver::Start();
  }

  static void WaitFor(const std::string& widget, Caller caller = Caller::current()) {
    GameDriver::Until([&] { return Ui::IsShown(widget); }, 3000, caller);
    GameDriver::Settle();
    Send(supervisors::SupervisorsEvent::DismissHint);
  }

  static void OpenBoard(const std::string& board) {
    PressHud("Side/Leaderboards");
    WaitFor("PlayerLadder/List/Items/Row");
    Press("Tabs/" + board);
  }

  static int CountLadderRows() { return Root()->RescueBase->Leaderboard->PlayerLadderContext->Entries.GetCount(); }
};

TEST_F(LeagueStoryTest, TheLadderIsFilteredByRegionAndFriends) {
  OpenBoard("PlayerLadder");
  GameDriver::Picture("leagues-ladder");
  EXPECT_EQ(CountLadderRows(), 36);
  Press("Filters/Region");
  EXPECT_EQ(CountLadderRows(), std::ranges::count(Server().GameData.Neighbours.Players, "en", &backend::mock::NeighbourData::Language));
  Press("Filters/Friends");
  EXPECT_EQ(CountLadderRows(), 4);
  Press("Tabs/PlayerLeague");
  EXPECT_TRUE(Ui::IsShown("Empty/Unplaced"));
  GameDriver::Picture("leagues-empty");
  Press("Tabs/SyndicateLeague");
  EXPECT_TRUE(Ui::IsShown("Empty/Locked"));
  GameDriver::Picture("leagues-no-syndicate");

  Ui::Press("Escape");
  OpenBoard("PlayerLadder");
  EXPECT_EQ(CountLadderRows(), 36) << "it opens unfiltered";
}

TEST_F(LeagueStoryTest, TheFirstOperationPlacesThePlayerWhoseRowComesIntoView) {
  GameDriver::StartOperation("002_E");
  EndOperation(operations::MissionOutcome::Bronze);
  WaitFor("InfoScreen06");  // news of the first operation
  Ui::Press("Escape");
  OpenBoard("PlayerLeague");
  GameDriver::Picture("leagues-league");
  EXPECT_GT(GameDriver::Read("RescueBase.Leaderboard.PlayerLeagueContext.OwnIndex").As<int>(), 10);
  EXPECT_TRUE(Ui::IsShown("PlayerLeague/Table/List/Items/Row/Own"));
}

TEST_F(LeagueStoryTest, APlayerWhoseTableIsRefusedIsNotToldThatHeHasNone) {
  if (!GameServer::Current) GTEST_SKIP() << "Only the test server refuses on request.";
  const auto refused = ExpectLogged("OnGetLeagueError");
  EarnSeasonPoints(5000);
  GameServer::Current->RefuseNext = {"league/show"};
  OpenBoard("PlayerLeague");
  GameDriver::Picture("leagues-refused");
  EXPECT_THAT(Ui::Text("Empty/Unplaced/Text"), testing::StartsWith("This table can't be loaded"));
}

TEST_F(LeagueStoryTest, ARefusedLadderIsExplainedInItsPlace) {
  if (!GameServer::Current) GTEST_SKIP() << "Only the test server refuses on request.";
  const auto refused = ExpectLogged("refused to show the ladder");
  GameDriver::Kill();
  GameServer::Current->RefuseNext = {"league/ops"};
  Enter();
  GameServer::Current->RefuseNext = {"league/ops"};
  PressHud("Side/Leaderboards");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  Press("Okay");
  EXPECT_FALSE(Ui::IsShown("Leaderboards/Dialog/Frame/Content/Season")) << "nobody knows when it ends";
  GameDriver::Picture("leagues-ladder-refused");
  EXPECT_TRUE(Ui::IsShown("PlayerLadder/Lost"));
  Ui::Press("Escape");
  OpenBoard("PlayerLadder");
  EXPECT_FALSE(Ui::IsShown("PlayerLadder/Lost"));
  EXPECT_TRUE(Ui::IsShown("Leaderboards/Dialog/Frame/Content/Season"));
}

TEST_F(LeagueStoryTest, ARowOfTheSyndicateLadderOpensItsSyndicate) {
  for (auto& [id, construction] : State().Constructions.Constructions)
    if (construction.TypeId == "B_HQ") construction.Level = 3;
  ComeBackAfter(1);
  GameDriver::ReachHq();
  OpenBoard("PlayerLadder");
  Press("Filters/Friends");
  EXPECT_TRUE(Root()->RescueBase->Leaderboard->PlayerLadderContext->Entries[0]->EnableSyndicate) << "a filter leaves the links";

  Press("Tabs/SyndicateLadder");
  GameDriver::Picture("leagues-syndicate-ladder");
  const auto title = Ui::Text("SyndicateLadder/List/Items/Row/Name");
  Ui::Tap(*Ui::FindAll("SyndicateLadder/List/Items/Row").front());
  WaitFor("Other/About");
  EXPECT_EQ(Ui::Text("About/Title"), title);
  EXPECT_FALSE(Ui::IsShown("Leaderboards/Dialog"));
  EXPECT_FALSE(Ui::IsShown("Hourglass"));
}

TEST_F(LeagueStoryTest, ASeasonAmongTheBestIsCelebratedOnce) {
  EarnSeasonPoints(5000);
  const auto lastSeason = CelebratedSeason();
  ComeBackAfter(7 * day);
  WaitFor("LeagueEnd/Dialog/Frame/Content/Okay");
  ComeBackAfter(1);  // it was not read
  WaitFor("LeagueEnd/Dialog/Frame/Content/Okay");
  GameDriver::Picture("leagues-end");
  EXPECT_EQ(Ui::Text("Player/Lines/Rank"), "Rank 1 with 5,000 points");
  EXPECT_EQ(Ui::Text("Player/Lines/Overall"), "Overall rank 1 · top 1%");
  Send(tutorial::OneTimeHintEvents::FirstEngineer);  // hints wait until the news are read
  GameDriver::Step(60);
  EXPECT_FALSE(Ui::IsShown("HUD_Supervisor/Big"));

  Ui::Tap("Halves/Player/Overview");
  WaitFor("Levels/Level");
  for (const auto& level : Ui::FindAll("Levels/Level")) Ui::Tap(*level);  // each has rewards of its own
  Ui::Tap(*Ui::FindAll("Levels/Level").at(2));
  EXPECT_EQ(Ui::Text("Inside/Rewards/Credits"), "400");
  GameDriver::Picture("leagues-overview");
  Press("LeagueOverview/Dialog/Frame/Close");

  Ui::Tap("LeagueEnd/Dialog/Frame/Content/Okay");
  WaitFor("LeagueStart/Dialog/Frame/Content/Okay");
  GameDriver::Picture("leagues-start");
  EXPECT_EQ(Ui::Text("Player/Lines/Level"), "League 2");
  Ui::Tap("LeagueStart/Dialog/Frame/Content/Okay");
  GameDriver::Until([&] { return CelebratedSeason() != lastSeason; });
  WaitFor("HUD_Supervisor/Big");

  ComeBackAfter(1);
  GameDriver::ReachHq();
  GameDriver::Step(90);
  EXPECT_FALSE(Ui::IsShown("LeagueEnd/Dialog/Frame/Content/Okay"));
}

TEST_F(LeagueStoryTest, ASeasonThatEndsDuringPlayTakesItsTableAlongAndIsCelebratedOnce) {
  EarnSeasonPoints(5000);
  OpenBoard("PlayerLeague");
  EXPECT_TRUE(Ui::IsShown("PlayerLeague/Table/List/Items/Row"));
  PassTime(static_cast<int>(leaderboards::LeaderboardTimerSystem::Instance->getRemainingSeasonTime()) - 30);
  EXPECT_EQ(Ui::Text("Leaderboards/Dialog/Frame/Content/Season"), "Ends in 0d 0h 1m");
  PassTime(7 * day);
  GameDriver::Until([] { return Ui::IsShown("Empty/Unplaced"); });
  GameDriver::Settle();
  EXPECT_EQ(player::GetPlayerComponent<player::OperationPointsComponent>()->LeagueOperationPoints, 0);
  EXPECT_EQ(player::GetPlayerComponent<player::LeagueIdComponent>()->LeagueLevel, 0) << "the next operation pays no bonus";
  Ui::Press("Escape");
  WaitFor("LeagueEnd/Dialog/Frame/Content/Okay");
  EXPECT_EQ(Ui::Text("Player/Lines/Rank"), "Rank 1 with 5,000 points");
  Press("LeagueEnd/Dialog/Frame/Content/Okay");
  WaitFor("LeagueStart/Dialog/Frame/Content/Okay");
  Press("LeagueStart/Dialog/Frame/Content/Okay");
  Send(player::PlayerAction::UpdateAfterRTE);
  GameDriver::Step(300);
  EXPECT_FALSE(Ui::IsShown("LeagueEnd/Dialog")) << "once is enough";
}

TEST_F(LeagueStoryTest, ASeasonThatEndsDuringAVisitIsCelebratedAtHome) {
  EarnSeasonPoints(5000);
  Visit(103);
  PassTime(7 * day);
  GameDriver::Step(1200);
  EXPECT_FALSE(Ui::IsShown("LeagueEnd/Dialog"));
  GoHome();
  GameDriver::Until([] { return Ui::IsShown("LeagueEnd/Dialog/Frame/Content/Okay"); }, 3000);
}

TEST_F(LeagueStoryTest, ASeasonThatEndsAfterARefusedLadderIsCelebratedToo) {
  if (!GameServer::Current) GTEST_SKIP() << "Only the test server refuses on request.";
  const auto refused = ExpectLogged("refused to show the ladder");
  EarnSeasonPoints(5000);
  GameDriver::Kill();
  GameServer::Current->RefuseNext = {"league/ops"};
  Enter();
  PassTime(7 * day);
  WaitFor("LeagueEnd/Dialog/Frame/Content/Okay");
  EXPECT_EQ(Ui::Text("Player/Lines/Rank"), "Rank 1 with 5,000 points");
}

TEST_F(LeagueStoryTest, NothingIsCelebratedInTheMiddleOfASeason) {
  EarnSeasonPoints(5000);
  ComeBackAfter(7 * day);
  WaitFor("LeagueEnd/Dialog/Frame/Content/Okay");
  State().Registry.erase("celebrated_season");  // an account that has never told
  ComeBackAfter(1);
  GameDriver::ReachHq();
  GameDriver::Until([] { return !CelebratedSeason().empty(); });

  const int season = leaderboards::LeaderboardTimerSystem::Instance->GetSeason()->Id;
  const auto ladder = New<backend::leagues::LeagueOpsResponseData>();
  ladder->League.SeasonId = season;
  ladder->League.NextReset = "2040-01-01 00:00:00";  // the server has moved its end
  const auto loaded = New<leaderboards::PlayerLadderInitializedData>();
  loaded->LeagueOpsResponseData = ladder;
  Send(leaderboards::PlayerLadderEvent::Initialized, loaded);
  GameDriver::Step(90);
  EXPECT_FALSE(Ui::IsShown("LeagueEnd/Dialog"));

  ladder->League.SeasonId = season - 1;  // it was read before the season ended
  Send(leaderboards::PlayerLadderEvent::Initialized, loaded);
  EXPECT_EQ(leaderboards::LeaderboardTimerSystem::Instance->GetSeason()->Id, season);
}

TEST_F(LeagueStoryTest, AWinningSyndicatePaysItsMembers) {
  JoinNightShift();
  const int emeralds = Emeralds();
  EarnSeasonPoints(50000);
  ComeBackAfter(7 * day);
  WaitFor("LeagueEnd/Dialog/Frame/Content/Okay");
  GameDriver::Picture("leagues-end-syndicate");
  EXPECT_EQ(Ui::Text("Syndicate/Lines/Share"), "Your share in emeralds: 3");
  EXPECT_EQ(Emeralds(), emeralds + 3);
  Press("Halves/Syndicate/Overview");
  GameDriver::Picture("leagues-syndicate-overview");
  Press("SyndicateLeagueOverview/Dialog/Frame/Close");

  Ui::Tap("LeagueEnd/Dialog/Frame/Content/Okay");
  WaitFor("LeagueStart/Dialog/Frame/Content/Okay");
  GameDriver::Picture("leagues-start-syndicate");
  EXPECT_EQ(Ui::Text("Syndicate/Lines/Level"), "League 2");
  Press("LeagueStart/Dialog/Frame/Content/Okay");
  OpenBoard("SyndicateLeague");
  GameDriver::Picture("leagues-syndicates");
  EXPECT_TRUE(Ui::IsShown("SyndicateLeague/Table/List/Items/Row/Own"));

  Ui::Press("Escape");
  Ui::Tap("Side/Friends");
  WaitFor("Tabs/Syndicate");
  Press("Tabs/Syndicate");
  GameDriver::Picture("leagues-last-season");
  EXPECT_EQ(Ui::Text("Mine/About/Facts/Rank"), "Last season: rank 1 · top 16%");
}

TEST_F(LeagueStoryTest, TheForecastShowsThePlayersAndTheSyndicatesNextLeague) {
  JoinNightShift();
  EarnSeasonPoints(50000);
  ComeBackAfter(1);
  GameDriver::ReachHq();
  leaderboards::LeagueForecast::QueueWindows();
  for (const std::string window : {"PlayerLeagueReset", "SyndicateLeagueReset"}) {
    WaitFor(window + "/Dialog");
    GameDriver::Picture(window);
    EXPECT_EQ(Ui::Text("Lines/Header"), "You have moved up!");
    Press(window + "/Dialog/Frame/Content/Okay");
  }
}

TEST_F(LeagueStoryTest, YesterdaysPointsPayEmeraldsOnce) {
  const int emeralds = Emeralds();
  Server().DailyScore->AddOperationPoints(90);
  ComeBackAfter(day);
  GameDriver::ReachHq();
  EXPECT_FALSE(Ui::IsShown("Days/Day")) << "the player sees his HQ first";
  WaitFor("Days/Day/Claim");
  GameDriver::Picture("leagues-daily");
  PassTime(day);  // the window may stay open past midnight
  Ui::Tap("Days/Day/Claim");
  GameDriver::Until([&] { return Emeralds() == emeralds + 6; }, 90);

  ComeBackAfter(1);
  GameDriver::ReachHq();
  GameDriver::Step(60);
  EXPECT_FALSE(Ui::IsShown("Days/Day"));
  EXPECT_EQ(Emeralds(), emeralds + 6);
}

TEST_F(LeagueStoryTest, WhoOpensTheDailyScoreBeforeItComesSeesItOnce) {
  Server().DailyScore->AddOperationPoints(90);
  ComeBackAfter(day);
  GameDriver::ReachHq();
  PressHud("Side/DailyScore");
  WaitFor("Days/Day/Claim");
  Ui::Press("Escape");
  GameDriver::Step(60);
  EXPECT_FALSE(GameDriver::IsOpen("DailyScore"));
}

TEST_F(LeagueStoryTest, WhoKeepsPlayingIsToldOfHisDaysOnce) {
  const int emeralds = Emeralds();
  Server().DailyScore->AddOperationPoints(90);
  PassTime(day);
  WaitFor("Days/Day/Claim");
  PassTime(day);
  GameDriver::Until([&] { return Emeralds() == emeralds + 6; });  // the next table has come
  Ui::Press("Escape");
  GameDriver::Step(60);
  EXPECT_FALSE(GameDriver::IsOpen("DailyScore"));
}

TEST_F(LeagueStoryTest, TheOldestWaitingDayIsClaimedAtTheStart) {
  const int emeralds = Emeralds();
  const auto today = static_cast<int>(Server().GetSeconds() / day);
  for (const auto& [daysAgo, points] : {std::pair{3, 30}, {2, 45}, {1, 60}}) State().Days[today - daysAgo].Points = points;
  ComeBackAfter(1);
  WaitFor("Days/Day/Claim");
  GameDriver::Picture("leagues-daily-week");
  EXPECT_EQ(Emeralds(), emeralds + 2);
  EXPECT_THAT(GetTexts("Claim/Label"), testing::ElementsAre("Collect 3", "Collect 4"));
}

TEST(RefusedLeagueStory, NobodyIsKeptFromPlaying) {
  GameServer server;
  const auto refused = ExpectLogged("refused to show");
  server.RefuseNext = {"league/ops", "user/daily"};
  Story::Enter();
  EXPECT_TRUE(server.RefuseNext.empty());
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
  const auto countReads = [&] { return std::ranges::count(server.Endpoints, "user/daily"); };
  GameDriver::Until([&] { return countReads() == 2; });
  GameDriver::Step(600);
  EXPECT_EQ(countReads(), 2) << "once they have come";
}

TEST(RefusedLeagueStory, ScoresThatTheServerCantTellAreAskedForLessAndLessOften) {
  GameServer server;
  Story::Enter();
  const auto refused = ExpectLogged("user/daily");
  server.Endpoints.clear();
  GameDriver::MoveClock(LeagueStoryTest::day);
  for (int frame = 0; frame < 5 * 60 * 30; ++frame) {
    server.RefuseNext = {"user/daily"};
    GameDriver::Step();
  }
  EXPECT_THAT(std::ranges::count(server.Endpoints, "user/daily"), testing::AllOf(testing::Ge(3), testing::Le(7)));
}

TEST(RefusedLeagueStory, ARewardCanBeClaimedAgainOnlyAfterTheAnswer) {
  GameServer server;
  const auto refused = ExpectLogged::Maybe("refused to");
  Story::Enter();
  const auto today = static_cast<int>(server.Rules->GetSeconds() / LeagueStoryTest::day);
  server.Rules->State.Days[today].Points = 60;
  GameDriver::MoveClock(LeagueStoryTest::day);
  GameDriver::Until([] { return Ui::IsShown("Days/Day/Claim"); });
  GameDriver::Step(30);
  server.FramesToAnswer = 60;
  server.RefuseNext = {"user/daily_claim"};
  Ui::Tap("Days/Day/Claim");
  EXPECT_FALSE(Ui::Find("Days/Day/Claim")->Interactable);
  GameDriver::Until([] { return Ui::Find("Days/Day/Claim")->Interactable; });
}

TEST(SlowLeagueStory, ScoresThatCameAtMidnightAreReadAgain) {
  GameServer server;
  Story::Enter();
  const auto countReads = [&] { return std::ranges::count(server.Endpoints, "user/daily"); };
  const auto reads = countReads();
  constexpr int day = LeagueStoryTest::day, moment = 20;
  GameDriver::MoveClock(2 * day - moment - ServerTime::UnixTimestamp() % day);
  GameDriver::Until([&] { return countReads() > reads; });
  Time::SetUtc(Time::UtcMilliseconds() + moment * 1000);  // while the answer is on its way
  GameDriver::Until([&] { return countReads() == reads + 2; });
}

TEST(ThrottledLeagueStory, TheHqLoadsInTheEnd) {
  GameServer server;
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"league/ops", "user/daily"};
  Story::Enter();
  EXPECT_TRUE(server.RefuseNext.empty());
}

}  // namespace vantor::test
