#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/Operations/OperationMapFixture.h"

namespace vantor::test {

using operations::MissionOutcome;

// The parameter is the server's latency in seconds.
class OperationMapStoryTest : public OperationMapFixture, public testing::WithParamInterface<int> {
 protected:
  using BestTimes = std::map<std::string, float>;

  void SetUp() override {
    Enter();
    SetLatency();
  }

  static void SetLatency() {
    if (GameServer::Current)
      GameServer::Current->FramesToAnswer = 1 + 30 * GetParam();
    else
      As<backend::mock::MockBackend>(GetBackend())->Latency = static_cast<float>(GetParam());
  }

  static void Start(const std::string& identifier) {
    OpenMap();
    TapEvent(identifier);
    Ui::Tap("Buttons/Start");
    GameDriver::BeginLoadedOperation();
  }

  // Ends the running operation as its objectives would, and waits for the debriefing.
  static void End(MissionOutcome outcome, float seconds) {
    auto finish = New<operations::FinishRealTimeOperationData>();
    finish->Result = New<backend::realtimeoperations::ServerOperationResult>();
    finish->Result->Outcome = outcome;
    finish->Result->UsedTime = seconds;
    Send(RealTimeOperationAction::FinishRealTimeOperation, finish);
    WaitForDebriefing();
  }

  static void WaitForDebriefing() {
    GameDriver::ReachDebriefing();
    EXPECT_FALSE(shell::WindowManager::Instance->IsWindowAlreadyOpen("Hourglass"));
  }

  static void GoHome() {
    GameDriver::LeaveOperation();
    CloseNews();
  }

  static int GetFreeEngines() { return Root()->RealTime->RescueTeamContext->GetAvailableUnits("F_CAR_RW"); }

  static int AskForEarlyEvent() {
    Ui::Tap("Countdown/Request");
    GameDriver::Settle();
    return GameDriver::Read("Emeralds", "ConfirmEmeraldsAction").As<int>();
  }
};

TEST_P(OperationMapStoryTest, AWonEventIsReplacedAfterTwoMinutes) {
  ASSERT_EQ(GetEvents(), (Slots{{"001_E", 0}, {"292_E", 1}, {"002_E", 2}}));
  Start("001_E");
  End(MissionOutcome::Victory, 80);
  GoHome();
  OpenMap();
  EXPECT_EQ(Ui::FindAll("Event/Marker").size(), 2u);

  PassTime(static_cast<int>(Model().TimeUntilNextEvent) - 3);
  EXPECT_EQ(GetEvents().size(), 2u);
  PassTime(4);
  EXPECT_EQ(Model().RealTimeEventCreationInterval, 120);
  EXPECT_EQ(Ui::FindAll("Event/Marker").size(), 3u);
  EXPECT_FALSE(GetEvents().contains("001_E"));
  EXPECT_TRUE(Ui::IsShown("Next/Full"));
}

TEST_P(OperationMapStoryTest, AnEarlyEventCostsLessTheLongerThePlayerWaits) {
  OpenMap();
  GameDriver::Picture("map");
  Send(RealTimeOperationAction::RemoveEvent, std::string("292_E"));
  EXPECT_EQ(AskForEarlyEvent(), 2);
  Ui::Tap("Buttons/Later");
  PassTime(60);
  GameDriver::Picture("map-countdown");
  EXPECT_EQ(AskForEarlyEvent(), 1);
  Ui::Tap("Buttons/Pay");
  GameDriver::Settle();
  EXPECT_EQ(Emeralds(), 49);

  // The new event took the free spot, and keeps it.
  const auto events = GetEvents();
  EXPECT_THAT(events, testing::UnorderedElementsAre(testing::Pair("001_E", 0), testing::Pair(testing::_, 1), testing::Pair("002_E", 2)));
  PlayAgainAfter(1);
  EXPECT_EQ(GetEvents(), events);
  EXPECT_EQ(Emeralds(), 49);
}

TEST_P(OperationMapStoryTest, EventsGatherWhileTheGameIsClosed) {
  ClearMap();
  const auto emptiedAt = ReadStored<int64_t>("last_new_event_timestamp");
  PlayAgainAfter(1000);
  SetLatency();
  OpenMap();
  EXPECT_EQ(Ui::FindAll("Event/Marker").size(), 3u);
  EXPECT_EQ(ReadStored<int64_t>("last_new_event_timestamp"), emptiedAt + 3 * 120);
}

TEST_P(OperationMapStoryTest, OnlyABetterTimeIsKept) {
  Start("001_E");
  End(MissionOutcome::Victory, 95);
  for (const float seconds : {80.f, 90.f}) {
    Ui::Tap("Buttons/Replay");
    GameDriver::BeginLoadedOperation();
    End(MissionOutcome::Victory, seconds);
  }
  PlayAgainAfter(1);
  EXPECT_EQ(ReadStored<BestTimes>("event_best_times"), (BestTimes{{"001_E", 80}}));
}

TEST_P(OperationMapStoryTest, ADefeatPaysNothingAndFreesAllUnits) {
  const int engines = GetFreeEngines();
  Start("001_E");
  ASSERT_TRUE(OperationPlayer::CallIn("F_CAR_RW"));
  WaitForServer();
  EXPECT_EQ(GetFreeEngines(), engines - 1);
  const int credits = Credits();

  End(MissionOutcome::Defeat, 30);
  GoHome();
  EXPECT_LE(Credits(), credits);
  EXPECT_EQ(GetFreeEngines(), engines);
  EXPECT_TRUE(GetEvents().contains("001_E"));
  EXPECT_THAT(ReadStored<BestTimes>("event_best_times"), testing::IsEmpty());
}

TEST_P(OperationMapStoryTest, GivingUpLeavesTheEventAndNoHourglass) {
  Start("001_E");
  Send(RealTimeOperationAction::CancelRealTimeOperation);
  WaitForDebriefing();
  GoHome();
  EXPECT_TRUE(GetEvents().contains("001_E"));

  GameDriver::TapGround(constructions::MapContext::CalculateBuildingWorldPosition(*Find("B_HQ")));
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("ringmenu"));
}

TEST_P(OperationMapStoryTest, AFalseAlarmBringsAnotherEvent) {
  OpenMap();
  TapEvent("292_E");
  GameDriver::Picture("map-briefing");
  Ui::Tap("Buttons/Back");
  GameDriver::Settle();
  GameDriver::Picture("map-selection");
  TapEvent("292_E");
  Ui::Tap("Buttons/FalseAlarm");
  GameDriver::Settle();
  Ui::Tap("Buttons/Pay");
  WaitForServer();
  EXPECT_EQ(GetEvents().size(), 3u);
  EXPECT_FALSE(GetEvents().contains("292_E"));
  EXPECT_FALSE(Ui::IsShown("Controls/Selection"));
  EXPECT_EQ(Emeralds(), 49);
}

INSTANTIATE_TEST_SUITE_P(Latency, OperationMapStoryTest, testing::Values(0, 2));

}  // namespace vantor::test
