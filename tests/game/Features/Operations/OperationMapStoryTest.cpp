#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Features/Operations/Contexts/OperationStatisticsContext.h"
#include "game/Features/Operations/Utils/EventLookup.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Units/Systems/UnitSystem.h"
#include "game/Shell/SceneManager.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/TestContent.h"
#include "tests/game/Features/Operations/OperationMapFixture.h"

namespace vantor::test {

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

  // Plays the running operation up to its debriefing, and returns the time that it took.
  static float Win() {
    EXPECT_EQ(OperationPlayer::Play(), realtimeoperations::OperationResult::MR_SUCCESS);
    WaitForDebriefing();
    return Debriefing().UsedTime;
  }

  static void WinAndReturnToMap(const std::string& identifier) {
    Start(identifier);
    Win();
    GoHome();
    OpenMap();
  }

  static void WaitForDebriefing() {
    GameDriver::ReachDebriefing();
    EXPECT_FALSE(GameDriver::IsOpen("Hourglass"));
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
  WinAndReturnToMap("001_E");
  EXPECT_EQ(Ui::FindAll("Event/Marker").size(), 2u);

  PassTime(static_cast<int>(Model().TimeUntilNextEvent) - 3);
  EXPECT_EQ(GetEvents().size(), 2u);
  PassTime(4);
  EXPECT_EQ(Model().RealTimeEventCreationInterval, 120);
  EXPECT_EQ(Ui::FindAll("Event/Marker").size(), 3u);
  EXPECT_FALSE(GetEvents().contains("001_E"));
  EXPECT_TRUE(Ui::IsShown("Next/Full"));
}

TEST_P(OperationMapStoryTest, OfTwoButtonsPressedTogetherInTheBriefingOneCounts) {
  OpenMap();
  TapEvent("001_E");
  const auto briefing = realtimeoperations::OperationLoadingContext::Get().StartEvent.Get();
  briefing->Start();
  briefing->Back();
  GameDriver::BeginLoadedOperation();
  EXPECT_TRUE(realtimeoperations::GameSession::Instance().IsRealTimeOperationRunning());
}

TEST_P(OperationMapStoryTest, AnEarlyEventCostsLessTheLongerThePlayerWaits) {
  WinAndReturnToMap("292_E");
  const int emeralds = Emeralds();
  EXPECT_EQ(AskForEarlyEvent(), 2);
  Ui::Tap("Buttons/Later");
  PassTime(60);
  GameDriver::Picture("map-countdown");
  EXPECT_EQ(AskForEarlyEvent(), 1);
  Ui::Tap("Buttons/Pay");
  GameDriver::Settle();
  EXPECT_EQ(Emeralds(), emeralds - 1);

  // The new event took the free spot, and keeps it.
  const auto events = GetEvents();
  EXPECT_THAT(events, testing::UnorderedElementsAre(testing::Pair("001_E", 0), testing::Pair(testing::_, 1), testing::Pair("002_E", 2)));
  PlayAgainAfter(1);
  EXPECT_EQ(GetEvents(), events);
  EXPECT_EQ(Emeralds(), emeralds - 1);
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
  GetBackend()->UserRegistry->Put("event_best_times", BestTimes{{"001_E", 95}}, {}, {});
  GetBackend()->Shop->BuyCurrency("VantorREP005", Emeralds(), {}, {});
  PlayAgainAfter(1);
  SetLatency();
  Start("001_E");
  const float best = Win();
  EXPECT_LT(best, 95);
  EXPECT_TRUE(Debriefing().NewBestTime);

  EXPECT_EQ(GetEvents().size(), 2u);
  GameDriver::MoveClock(90);
  Ui::Tap("Buttons/REPReplay");
  GameDriver::BeginLoadedOperation();
  GameDriver::Step(20 * 30);
  EXPECT_GT(Win(), best);
  EXPECT_EQ(Debriefing().BestTime, best);
  GameDriver::Step(60);
  EXPECT_EQ(GetEvents().size(), 3u) << "the next event comes as if there had been no repeat";
  PlayAgainAfter(1);
  EXPECT_EQ(ReadStored<BestTimes>("event_best_times"), (BestTimes{{"001_E", best}}));
}

TEST_P(OperationMapStoryTest, APaidRepeatWaitsOnTheMapUntilItIsWon) {
  GetBackend()->Shop->BuyCurrency("VantorREP005", Emeralds(), {}, {});
  PlayAgainAfter(1);
  SetLatency();
  const auto difficulty = []() -> int& {
    return operations::EventLookup::FindEventByServerId("001_E", State().Areas)->GetData().Difficulty;
  };
  difficulty() = 5;
  Start("001_E");
  Win();
  Ui::Tap("Buttons/REPReplay");
  PlayAgainAfter(1);
  SetLatency();
  EXPECT_TRUE(GetEvents().contains("001_E"));
  EXPECT_EQ(difficulty(), 5);
  WinAndReturnToMap("001_E");
  EXPECT_FALSE(GetEvents().contains("001_E"));
}

TEST_P(OperationMapStoryTest, AMedalAndTheStatisticsShowAtOnceAndAfterARestart) {
  WinAndReturnToMap("001_E");
  const auto getMedal = [] { return operations::EventLookup::FindEventByServerId("001_E", State().Areas)->GetData().AchievedMedal; };
  const auto medal = getMedal();
  EXPECT_GE(medal, realtimeoperations::MedalType::MEDAL_GOLD);
  EXPECT_EQ(Model().Statistics->FinishedEventsCount, 1);

  PlayAgainAfter(1);
  OpenMap();
  Ui::Tap("Controls/Statistics");
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Won/Count"), "1");
  EXPECT_EQ(getMedal(), medal);
}

TEST_P(OperationMapStoryTest, ADefeatPaysNothingAndFreesAllUnits) {
  const int engines = GetFreeEngines();
  Start("001_E");
  ASSERT_TRUE(OperationPlayer::CallIn("F_CAR_RW"));
  WaitForServer();
  EXPECT_EQ(GetFreeEngines(), engines - 1);
  const int credits = Credits();

  GameDriver::Until([] { return Ui::IsShown("BackToHQ"); }, 10 * 60 * 30);  // the crew gets no order, and the fire spreads
  WaitForDebriefing();
  EXPECT_EQ(Debriefing().ScreenTypeId, Debriefing().Lost);
  GoHome();
  EXPECT_EQ(Credits(), credits);
  EXPECT_EQ(GetFreeEngines(), engines);
  EXPECT_TRUE(GetEvents().contains("001_E"));
  EXPECT_THAT(ReadStored<BestTimes>("event_best_times"), testing::IsEmpty());
}

TEST_P(OperationMapStoryTest, GivingUpLeavesTheEventAndNoHourglass) {
  OpenMap();
  TapEvent("001_E");
  Ui::Tap("Buttons/Back");
  GameDriver::Settle();
  TapEvent("001_E");
  Ui::Tap("Buttons/Start");
  GameDriver::BeginLoadedOperation();
  Ui::Tap("ReturnToBase");
  GameDriver::Settle();
  Ui::Tap("Okay");
  WaitForDebriefing();
  GoHome();
  EXPECT_TRUE(GetEvents().contains("001_E"));

  GameDriver::TapGround(constructions::MapContext::CalculateBuildingWorldPosition(*Find("B_HQ")));
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("ringmenu"));
}

TEST_P(OperationMapStoryTest, AnEventWhoseUnitsAreBusyCanStillBeStarted) {
  for (int engines = GetFreeEngines(); engines > 0; --engines) units::UnitSystem::AddBlockedUnit(*Events(), "F_CAR_RW");
  OpenMap();
  TapEvent("001_E");
  Ui::Tap("Buttons/Start");
  GameDriver::BeginLoadedOperation();
}

TEST_P(OperationMapStoryTest, AFalseAlarmBringsAnotherEvent) {
  OpenMap();
  GameDriver::Picture("map");
  GameDriver::Settle();
  TapEvent("292_E");
  GameDriver::Picture("map-briefing");
  Ui::Press("Escape");
  GameDriver::Settle();
  TapEvent("292_E");
  Ui::Tap("Buttons/FalseAlarm");
  GameDriver::Settle();
  Ui::Tap("Buttons/Pay");
  WaitForServer();
  EXPECT_EQ(GetEvents().size(), 3u);
  EXPECT_FALSE(GetEvents().contains("292_E"));
  EXPECT_EQ(Emeralds(), 49);
}

INSTANTIATE_TEST_SUITE_P(Latency, OperationMapStoryTest, testing::Values(0, 2));

// The server's first HQ level waits five minutes between two events.
class SlowOperationMapStoryTest : public OperationMapFixture {
 protected:
  void SetUp() override {
    content.Edit("hqlevels", [](auto& levels) {
      for (auto& row : levels)
        if (row["var_name"] == "EV_TRIGGER_FREQUENCE") row["var_values"][0] = "300";
    });
    Enter();
  }

 private:
  TestContent content;
};

TEST_F(SlowOperationMapStoryTest, TheTimerMovesOnlyByTheIntervalsThatBroughtAnEvent) {
  ClearMap();
  const auto emptiedAt = ReadStored<int64_t>("last_new_event_timestamp");
  PlayAgainAfter(1000);
  OpenMap();
  EXPECT_EQ(Ui::FindAll("Event/Marker").size(), 3u);
  EXPECT_EQ(ReadStored<int64_t>("last_new_event_timestamp"), emptiedAt + 900);
}

class SingleOperationTest : public OperationMapFixture {
 protected:
  void SetUp() override {
    content.Edit("missions", [](auto& missions) {
      auto& rows = missions.template get_ref<nlohmann::json::array_t&>();
      std::erase_if(rows, [](const auto& row) { return row["spawn_type"] != "NO_SPAWN" && row["identifier"] != "001_E"; });
    });
    Enter();
  }

 private:
  TestContent content;
};

TEST_F(SingleOperationTest, NothingIsAskedForAnEventThatCannotCome) {
  OpenMap();
  EXPECT_EQ(GetEvents().size(), 1u);
  EXPECT_FALSE(Ui::IsShown("Countdown/Request"));
  ClearMap();
  EXPECT_TRUE(Ui::IsShown("Countdown/Request"));
}

}  // namespace vantor::test
