#include "engine/Audio/AudioDevice.h"
#include "engine/Storage/Files.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/ServerBackend.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Camera/Events/CameraEvents.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/Advertising/Events/AdvertisingEvents.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Cutscene/Events/CutsceneEvent.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Operations/Utils/EventLookup.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenFinishEventContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Shell/SceneManager.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/TestContent.h"
#include "tests/game/Features/Operations/OperationMapFixture.h"

namespace vantor::test {

using testing::ElementsAre;

// What the HQ's systems do while an operation runs.
struct RunningOperationTest : OperationMapFixture {
  // Collects the data of one event.
  struct Recording : Object {
    std::vector<Value> Data;
    void OnEvent(const core::GameEvent& event) { Data.push_back(event.EventData); }
  };

  static Ptr<Recording> Record(EnumValue event) {
    const auto recording = New<Recording>();
    Events()->RegisterListener({event, recording.Get(), &Recording::OnEvent});
    return recording;
  }

  static int GetBusy(const std::string& unitType) { return Root()->RealTime->RescueTeamContext->AvailableUnits->GetBlockedUnits(unitType); }

  static void GiveUp() {
    Send(RealTimeOperationAction::CancelRealTimeOperation);
    GameDriver::LeaveOperation();
  }
};

// The shipped settings switch adverts off.
struct OperationAdvertTest : RunningOperationTest {
  void SetUp() override {
    content.Set("DISABLE_RTE_ADS", nullptr);
    Enter();
  }

  static void EndAdvert() {
    Ui::Press("Escape");
    GameDriver::Until([] { return !GameDriver::IsOpen("IntroVideo"); });
    GameDriver::Step(2);
  }

  TestContent content;
};

TEST_F(OperationAdvertTest, OnlyTheSecondStartAsksForAnAdvert) {
  const auto adverts = Record(advertising::AdvertisingEvent::ShowInterstitialAdvertisment);
  for (const size_t expected : {0, 1, 1}) {
    Send(RealTimeOperationAction::StartRealTimeOperationAtLevel, std::string("start 001_E 1"));
    GameDriver::Until([] { return Ui::IsShown("StartEvent/Touch/TapToStart"); });
    EXPECT_EQ(adverts->Data.size(), expected);
    if (GameDriver::IsOpen("IntroVideo")) EndAdvert();
    GameDriver::BeginLoadedOperation();
    GiveUp();
  }
}

TEST_F(OperationAdvertTest, ARefusedStartBringsNone) {
  GameDriver::Kill();
  GameServer server;
  Enter();
  const auto refused = ExpectLogged("refused to");
  const auto adverts = Record(advertising::AdvertisingEvent::ShowInterstitialAdvertisment);
  for (int i = 0; i < 2; ++i) {
    server.RefuseNext = {"mission/accept"};
    Send(RealTimeOperationAction::StartRealTimeOperationAtLevel, std::string("start 001_E 1"));
    GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
    GameDriver::Settle();
    Press("Okay");
  }
  EXPECT_THAT(adverts->Data, testing::IsEmpty());
}

TEST_F(OperationAdvertTest, PollingAndMusicRestOnlyUntilTheAdvertHasEndedHoweverItEnds) {
  const auto changes = Record(advertising::AdvertisingEvent::HibernateBackendRequests);
  const auto isResting = [&] { return !changes->Data.empty() && changes->Data.back().As<bool>(); };
  const auto isScenePlaying = [] { return AudioDevice::Get().GetVolume(AudioChannelType::Sound) > AudioDevice::Silence; };
  Send(advertising::AdvertisingEvent::ShowInterstitialAdvertisment);
  GameDriver::Until([] { return Ui::IsShown("IntroVideo"); });
  shell::SceneManager::Instance->LoadingScreenManager->HideLoadingScreen();
  EXPECT_FALSE(isScenePlaying()) << "The film goes on.";
  Send(RealTimeOperationAction::StartRealTimeOperationAtLevel, std::string("start 001_E 1"));
  GameDriver::Until([] { return Ui::IsShown("StartEvent/Touch/TapToStart"); });
  EXPECT_TRUE(isResting());
  EndAdvert();
  EXPECT_FALSE(isResting());
  EXPECT_FALSE(isScenePlaying()) << "The player has not begun yet.";
  GameDriver::BeginLoadedOperation();
  EXPECT_TRUE(isScenePlaying());
  GiveUp();

  Send(advertising::AdvertisingEvent::ShowVideoAdvertisment);
  GameDriver::Until([] { return Ui::IsShown("IntroVideo"); });
  EXPECT_TRUE(isResting());
  World::FindObject("IntroVideo")->Destroy();
  GameDriver::Step(2);
  EXPECT_FALSE(isResting());

  Send(advertising::AdvertisingEvent::ShowVideoAdvertisment);
  GameDriver::Until([] { return Ui::IsShown("IntroVideo"); });
  GameDriver::Restart();
  GameDriver::ReachHq();
  EXPECT_FALSE(Ui::IsShown("IntroVideo"));
}

TEST_F(RunningOperationTest, TheMusicTurnsTenseAtFiveOpenTargetsAndCalmAtThree) {
  const auto music = Record(audio::MusicEvents::StartActionMusic);
  GameDriver::StartOperation("001_E");
  auto& fires = *realtimeoperations::GameSession::Instance().Operation->GetObjectives().front();
  const auto container = OperationPlayer::Find("Container_03"), car = OperationPlayer::Find("Car_01");
  while (fires.GetCurrentTarget() < 3) fires.IncreaseCurrentTarget(nullptr);
  using realtimeoperations::Objective;
  for (const auto& [change, target, isTense] : {std::tuple{&Objective::IncreaseCurrentTarget, container, false},
                                                {&Objective::IncreaseCurrentTarget, car, true},
                                                {&Objective::DecreaseCurrentTarget, car, true},
                                                {&Objective::DecreaseCurrentTarget, container, false}}) {
    (fires.*change)(target);
    GameDriver::Step(35);
    EXPECT_EQ(music->Data.back(), Value(isTense)) << fires.GetCurrentTarget() << " open targets";
  }
  realtimeoperations::GameSession::Instance().Operation->StopOperationTimer();  // it is decided
  const auto changes = music->Data.size();
  for (const auto& target : {container, car}) fires.IncreaseCurrentTarget(target);
  GameDriver::Step(35);
  EXPECT_EQ(music->Data.size(), changes) << "the jingle must play to its end";
}

TEST_F(RunningOperationTest, NothingGoesOnWhileThePlayerIsAskedWhetherToQuit) {
  GameDriver::StartOperation("001_E");
  Ui::Press("Escape");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  EXPECT_EQ(Time::GetScale(), 0);
  Ui::Press("Escape");
  GameDriver::Until([] { return !GameDriver::IsOpen("Information"); });
  EXPECT_EQ(Time::GetScale(), 1);
}

TEST_F(RunningOperationTest, WhoQuitsIsToldThatTheOperationStaysOpenAsItDoes) {
  const auto event = GetEvents().begin()->first;
  Start(event);
  Ui::Press("Escape");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  GameDriver::Settle();
  GameDriver::Picture("quit-operation");
  EXPECT_THAT(Ui::Text("Information/Dialog/Frame/Content/Text"), testing::HasSubstr("no pay, but the operation stays open"));
  GameDriver::Kill();
  Enter();
  EXPECT_TRUE(GetEvents().contains(event));
}

TEST_F(RunningOperationTest, WhoIsAskedWhetherToLeaveWhileTheOperationIsWonHasWonWhateverTheAnswer) {
  GameDriver::StartOperation("001_E");
  Ui::Tap("ReturnToBase");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  realtimeoperations::GameSession::Instance().Operation->SetOperationResult(realtimeoperations::OperationResult::MR_SUCCESS);
  GameDriver::Settle();
  Ui::Tap("Okay");
  GameDriver::ReachDebriefing();
  EXPECT_TRUE(Debriefing().Victorious);
}

TEST_F(RunningOperationTest, ACutsceneThatEndsLateRevivesNothing) {
  GameDriver::StartOperation("001_E");
  Send(RealTimeOperationAction::CancelRealTimeOperation);
  Send(cutscene::CutsceneEvent::CutsceneFinished);
  EXPECT_TRUE(realtimeoperations::CurrentOperation::IsDecided());
}

// Its result adds the reward to the balance from before, which must not hold that reward already.
TEST_F(RunningOperationTest, ComingBackFromTheBackgroundLeavesTheBalanceAlone) {
  GameDriver::StartOperation("001_E");
  const auto updates = Record(currency::CurrencyAction::UpdateBalance);
  GameDriver::PutAside(10);
  EXPECT_TRUE(updates->Data.empty());
}

TEST_F(RunningOperationTest, TheThirdHelicopterBlocksItsButtonUntilTheNextOperation) {
  const auto blocks = Record(RealTimeOperationEvent::BlockSpecialUnitSFU);
  const auto callHelicopters = [](int count) {
    for (int i = 0; i < count; ++i) Send(RealTimeOperationEvent::SpecialCarCalling, std::string("S_CAR_LH"));
  };
  callHelicopters(3);
  EXPECT_THAT(blocks->Data, ElementsAre(Value(true)));

  Send(operations::RealTimeEventStartStopEvent::ResetCalledInUnitsCount);
  callHelicopters(2);
  EXPECT_EQ(blocks->Data.size(), 1u);
}

TEST_F(RunningOperationTest, TheDevelopersPresetArrivesOneByOneAndEndsWithItsOperation) {
  GameDriver::StartOperation("001_E");
  const int event = operations::EventLookup::FindEventByServerId("001_E", State().Areas)->EntityId;
  const auto& units = Root()->EntityManager->GetComponent<locking::LockedByRescueTeamsComponent>(event)->RequiredRescueTeams;
  units.front()->TypeId = "F_CAR_RW";
  units.front()->Count = 20;
  diagnostics::CheatCallInPresets::IsActive = true;
  OperationPlayer::PressFastAlarm();
  EXPECT_EQ(GetBusy("F_CAR_RW"), 1);
  GameDriver::Step(45);
  EXPECT_EQ(GetBusy("F_CAR_RW"), 2);
  GiveUp();
  GameDriver::Step(90);
  EXPECT_EQ(GetBusy("F_CAR_RW"), 0);
}

// Only a server throttles requests.
struct ThrottledOperationTest : RunningOperationTest {
  static constexpr int silence = 1'000'000;  // frames

  GameServer server;
};

TEST_F(ThrottledOperationTest, TheWayHomeOpensInTheEnd) {
  GameDriver::StartOperation("001_E");
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"mission/abort"};
  GiveUp();
  EXPECT_FALSE(GameDriver::IsOpen("Hourglass"));
}

TEST_F(ThrottledOperationTest, WhoGivesUpPlaysOnThoughTheAnswerIsLost) {
  const ExpectLogged provoked("504");
  GameDriver::StartOperation("001_E");
  server.LoseNextAnswer = {"mission/abort"};
  GiveUp();
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("FatalError"));
}

static void Decide(realtimeoperations::OperationResult result) {
  realtimeoperations::GameSession::Instance().Operation->SetOperationResult(result);
}

TEST_F(ThrottledOperationTest, WhoLosesOrLeavesWaitsForNoAnswer) {
  for (const bool isLost : {true, false}) {
    GameDriver::StartOperation("001_E");
    server.FramesToAnswer = silence;
    isLost ? Decide(realtimeoperations::OperationResult::MR_FAILED) : Send(RealTimeOperationAction::CancelRealTimeOperation);
    GameDriver::LeaveOperation();
    EXPECT_FALSE(GameDriver::IsOpen("Hourglass"));
    server.FramesToAnswer = 1;
    GameDriver::Settle();
  }
}

TEST_F(ThrottledOperationTest, TheRewardOfAVictoryMayFollow) {
  GameDriver::StartOperation("001_E");
  const int credits = Credits();
  server.FramesToAnswer = silence;
  Decide(realtimeoperations::OperationResult::MR_SUCCESS);
  GameDriver::Until([] { return Ui::IsShown("Hourglass/Shade/Reason"); }, 400);
  GameDriver::ReachDebriefing();
  EXPECT_TRUE(Debriefing().Victorious);
  EXPECT_THAT(Ui::Text("Comfort/Text"), testing::HasSubstr("Your reward follows"));
  GameDriver::Picture("late-reward");
  server.FramesToAnswer = 1;
  GameDriver::Settle();
  GameDriver::LeaveOperation();
  GameDriver::Settle();
  EXPECT_GT(Credits(), credits);
  EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
}

TEST_F(ThrottledOperationTest, AVictoryIsRewardedThoughTheConnectionBreaks) {
  const auto provoked = ExpectLogged("url: "), lost = ExpectLogged("the answer was lost");
  GameDriver::StartOperation("001_E");
  const int credits = Credits();
  server.Http.Break("POST /mission/complete_event", HttpServer::Fault::Cut);
  Decide(realtimeoperations::OperationResult::MR_SUCCESS);
  GameDriver::ReachDebriefing();
  EXPECT_THAT(Ui::Text("Comfort/Text"), testing::HasSubstr("Your reward follows"));
  GameDriver::LeaveOperation();
  GameDriver::Settle();
  EXPECT_GT(Credits(), credits);
  EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
}

TEST_F(ThrottledOperationTest, AVictoryThatTheServerRefusesCanBeWonAgain) {
  const auto provoked = ExpectLogged("refused to win operation");
  const auto events = GetEvents();
  const auto event = events.begin()->first;
  Start(event);
  server.RefuseNext = {"mission/complete_event"};
  Decide(realtimeoperations::OperationResult::MR_SUCCESS);
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); }, 300);
  GameDriver::Settle();
  Press("Okay");
  GameDriver::ReachDebriefing();
  GameDriver::Picture("debriefing-refused");
  EXPECT_FALSE(Debriefing().Victorious);
  EXPECT_EQ(Debriefing().BestTime, 0);
  GameDriver::LeaveOperation();
  EXPECT_TRUE(GetEvents().contains(event));
}

// The fast alarm must not count a throttled unit as missing: the answer would contradict the game, and end the operation.
struct ThrottledCallInTest : ThrottledOperationTest, testing::WithParamInterface<int> {};

TEST_P(ThrottledCallInTest, TheFastAlarmStillBringsTheRest) {
  GameDriver::StartOperation("002_E");
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"mission/call"};
  ASSERT_TRUE(OperationPlayer::CallIn("R_CAR_NA"));
  GameDriver::Step(GetParam());
  ASSERT_TRUE(OperationPlayer::PressFastAlarm());
  GameDriver::Step(300);
  EXPECT_FALSE(GameDriver::IsOpen("Information"));
}

INSTANTIATE_TEST_SUITE_P(FramesBetween, ThrottledCallInTest, testing::Values(60, 300));

TEST_F(ThrottledOperationTest, WhoGivesUpLeavesThoughTheServerNeverHasTimeForIt) {
  const auto provoked = ExpectLogged("THROTTLED");
  GameDriver::StartOperation("001_E");
  server.RefusalCode = "THROTTLED";
  Send(RealTimeOperationAction::CancelRealTimeOperation);
  int refused = -1;
  GameDriver::Until([&] {
    refused += server.RefuseNext.insert("mission/abort").second;
    return refused > backend::Attempts::MostRepeats;
  });
  GameDriver::LeaveOperation();
  EXPECT_FALSE(GameDriver::IsOpen("FatalError"));
  EXPECT_FALSE(GameDriver::IsOpen("Hourglass"));
}

TEST_F(ThrottledOperationTest, AVictoryOutlastsTheUpdateThatTheServerAsksForMeanwhile) {
  const auto provoked = ExpectLogged("Code:426");
  GameDriver::StartOperation("001_E");
  const int credits = Server().State.PlayerStatus.Credits;
  server.NextAnswers["mission/complete_event"] = {.Status = 426};
  Decide(realtimeoperations::OperationResult::MR_SUCCESS);
  GameDriver::Until([] { return GameDriver::IsOpen("FatalError"); });
  EXPECT_EQ(Server().State.PlayerStatus.Credits, credits);
  GameDriver::Kill();
  GameDriver::Start();
  GameDriver::ReachHq();
  EXPECT_GT(Server().State.PlayerStatus.Credits, credits);
}

struct VictoryWithoutLineTest : ThrottledOperationTest {
  void SetUp() override {
    Enter();
    GameDriver::StartOperation("001_E");
    credits = Server().State.PlayerStatus.Credits;
    server.Http.SetReachable(false);
    realtimeoperations::GameSession::Instance().Operation->SetOperationResult(realtimeoperations::OperationResult::MR_SUCCESS);
    GameDriver::Step(900);
    EXPECT_FALSE(GameDriver::IsOpen("FatalError"));
    EXPECT_EQ(Server().State.PlayerStatus.Credits, credits);
  }
  void TearDown() override {
    GameDriver::Settle();
    EXPECT_EQ(std::ranges::count(server.Endpoints, "mission/complete_event"), 1);
    EXPECT_GT(Credits(), credits);
    EXPECT_EQ(Credits(), Server().State.PlayerStatus.Credits);
  }

  const ExpectLogged provoked{"url: "};
  int credits = 0;
};

TEST_F(VictoryWithoutLineTest, IsRewardedOnceTheLineIsBack) {
  server.Http.SetReachable(true);
  GameDriver::ReachDebriefing();
  EXPECT_TRUE(Debriefing().Victorious);
  GameDriver::Until([this] { return Credits() > credits; }, 600);
}

// The server would take the next one's start for the end of the last.
struct NextOperationTest : VictoryWithoutLineTest, testing::WithParamInterface<bool> {};

TEST_P(NextOperationTest, DoesNotOvertakeTheVictory) {
  const auto refused = ExpectLogged("The server refused to");
  GameDriver::LeaveOperation();
  if (GetParam()) GameDriver::Step(3000);
  Send(RealTimeOperationAction::StartRealTimeOperationAtLevel, std::string("start 002_E 1"));
  if (!GetParam()) GameDriver::Step(3000);
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  server.Http.SetReachable(true);
  GameDriver::Until([this] { return Credits() > credits; }, 600);
  EXPECT_EQ(std::ranges::count(server.Endpoints, "mission/accept"), 1);
}

INSTANTIATE_TEST_SUITE_P(, NextOperationTest, testing::Bool(),
                         [](const auto& info) { return info.param ? "StartedLater" : "StartedWhileItIsTried"; });

TEST_F(VictoryWithoutLineTest, IsRewardedInTheNextRun) {
  GameDriver::Kill();
  server.Http.SetReachable(true);
  GameDriver::Start();
  GameDriver::ReachHq();
}

// Either later in this run, or while the next one is loading.
struct LateRefusalTest : ThrottledOperationTest, testing::WithParamInterface<bool> {};

TEST_P(LateRefusalTest, TheOperationIsBackOnTheMap) {
  const ExpectLogged provoked("url: "), refused(GetParam() ? "A late victory doesn't count" : "refused to win operation");
  const auto events = GetEvents();
  const auto event = events.begin()->first;
  const auto difficulty = [&]() -> int& {
    return operations::EventLookup::FindEventByServerId(event, State().Areas)->GetData().Difficulty;
  };
  difficulty() = 5;
  Start(event);
  server.Http.SetReachable(false);
  Decide(realtimeoperations::OperationResult::MR_SUCCESS);
  GameDriver::Step(900);
  EXPECT_FALSE(GetEvents().contains(event));
  if (GetParam()) {
    GameDriver::Kill();
  } else {
    GameDriver::LeaveOperation();
  }
  server.RefuseNext = {"mission/complete_event"};
  server.Http.SetReachable(true);
  if (GetParam()) {
    GameDriver::Start();
    GameDriver::ReachHq();
  }
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); }, 9000);
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Operation.Finish.Refused"));
  EXPECT_TRUE(GetEvents().contains(event));
  EXPECT_EQ(difficulty(), 5);
}

INSTANTIATE_TEST_SUITE_P(, LateRefusalTest, testing::Bool(), [](const auto& info) { return info.param ? "InTheNextRun" : "InTheSameRun"; });

TEST_F(ThrottledOperationTest, ARefusedStartLeavesNoOperationBehind) {
  const auto provoked = ExpectLogged("refused to start an operation");
  GameDriver::StartOperation("001_E");
  GiveUp();
  server.RefuseNext = {"mission/accept"};
  Send(RealTimeOperationAction::StartRealTimeOperationAtLevel, std::string("start 001_E 1"));
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  EXPECT_FALSE(realtimeoperations::GameSession::Instance().IsRealTimeOperationRunning());
}

// Or its answer would later replace the operation that is played meanwhile.
TEST_F(ThrottledOperationTest, NoOtherOperationStartsBeforeABusyServerHasAnswered) {
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"mission/accept"};
  for (const char* start : {"start 001_E 1", "start 002_E 1"}) {
    Send(RealTimeOperationAction::StartRealTimeOperationAtLevel, std::string(start));
    GameDriver::Step(30);
  }
  GameDriver::BeginLoadedOperation();
  EXPECT_EQ(realtimeoperations::GameSession::Instance().Operation->OperationData->ServerId, "001_E");
  EXPECT_EQ(std::ranges::count(server.Endpoints, "mission/accept"), 2) << "the first, and its repetition";
}

TEST_F(ThrottledOperationTest, ARefusedReplayIsNotPaid) {
  const auto provoked = ExpectLogged("refused to start an operation");
  GetBackend()->Shop->BuyCurrency("VantorREP005", Emeralds(), {}, {});
  Earn(0);
  GameDriver::StartOperation("001_E");
  OperationPlayer::Play();
  GameDriver::ReachDebriefing();
  const int rep = Server().State.PlayerStatus.REP;
  server.RefuseNext = {"mission/accept"};
  Ui::Tap("Buttons/REPReplay");
  GameDriver::Until([] { return GameDriver::IsOpen("Information"); });
  GameDriver::Settle();
  EXPECT_EQ(Server().State.PlayerStatus.REP, rep);
}

TEST_F(RunningOperationTest, AScreenLeftOpenAsItEndsDoesNotCoverTheNext) {
  GameDriver::StartOperation("001_E");
  Send(camera::FullScreenUiCameraEvent::Enable);
  EXPECT_TRUE(Ui::IsShown("FullScreenBackdrop"));
  GiveUp();
  GameDriver::StartOperation("001_E");
  EXPECT_FALSE(Ui::IsShown("FullScreenBackdrop"));
}

}  // namespace vantor::test
