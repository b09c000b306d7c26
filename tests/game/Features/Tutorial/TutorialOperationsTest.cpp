#include "engine/Graphics/Camera.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Camera/CameraUtils.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Systems/TutorialSystem.h"
#include "game/Shell/WindowManager.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"
#include "tests/Support/TutorialPlayer.h"

namespace vantor::test {

using tutorial::TutorialStepEvent;

// With the parameter, the player also taps, drags and presses Escape at random.
struct TutorialOperationsTest : Story, testing::WithParamInterface<bool> {
  void SetUp() override {
    if (GetParam()) TutorialPlayer::BeforeEachMove = TutorialPlayer::TouchAtRandom;
  }
  static void StartAt(int step) {
    GameDriver::StoreTutorialPlayer(step);
    GameDriver::Start();
    if (!GetParam()) Ui::SetScreen({1280, 960});  // the whole tutorial's stories play the wider formats
  }
  static void PlayToDebriefing() {
    TutorialPlayer::PlayUntil([] { return Ui::IsShown("BackToHQ"); });
    EXPECT_FALSE(Ui::IsShown("Replay")) << "the next lesson would begin inside the operation";
    GameDriver::Kill();
    GameDriver::Start();
    GameDriver::Until([] { return Ui::IsShown("HUD_HQ"); });  // not in the operation, whose reward is booked
  }
};

TEST_P(TutorialOperationsTest, TheFirstEndsWithARestart) {
  StartAt(0);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_13);
  const Ref<tutorial::TutorialSystem> system = tutorial::TutorialSystem::Instance;
  TutorialPlayer::PlayUntil([&] { return !system; });
}

TEST_P(TutorialOperationsTest, TheSecondTeachesCallingUnitsIn) {
  StartAt(2);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep03_08_H_2);
  PlayToDebriefing();
}

TEST_P(TutorialOperationsTest, TheThirdTeachesTowing) {
  StartAt(4);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep05_04);
  PlayToDebriefing();
}

TEST_P(TutorialOperationsTest, TheForestFireTeachesTheHelicopter) {
  StartAt(6);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSFU_04);
  PlayToDebriefing();
}

TEST_P(TutorialOperationsTest, TheCrashTeachesTheShearsAndTheHelicopter) {
  StartAt(8);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSRU_04);
  PlayToDebriefing();
}

INSTANTIATE_TEST_SUITE_P(, TutorialOperationsTest, testing::Bool(), [](const auto& info) { return info.param ? "Restless" : "Obedient"; });

static constexpr int framesOfABreak = 5 * 60 * 30;

// The parameters are the main step and the sub-steps before which the player takes a break.
struct SlowPlayerTest : Story, testing::WithParamInterface<std::pair<int, std::vector<TutorialStepEvent>>> {
  void SetUp() override {}
};

TEST_P(SlowPlayerTest, ABreakDoesNotLoseTheOperation) {
  GameDriver::StoreTutorialPlayer(GetParam().first);
  GameDriver::Start();
  for (const auto subStep : GetParam().second) {
    TutorialPlayer::PlayUntil(subStep);
    GameDriver::Step(framesOfABreak);
    ASSERT_TRUE(TutorialPlayer::IsIn(subStep)) << ToName(subStep) << " became " << TutorialPlayer::Describe();
  }
  const auto operation = realtimeoperations::GameSession::Instance().Operation;
  TutorialPlayer::PlayUntil([&] { return operation->pOperationResult == realtimeoperations::OperationResult::MR_SUCCESS; });
}

TEST(LessonViewTest, StaysWhileTheUnitCanBeTappedAndMakesRoomForItsArrowIfThePlayerHesitates) {
  GameDriver::StoreTutorialPlayer();
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_07_C);
  const auto doctor = OperationPlayer::WaitForIdle(realtimeoperations::SquadType::SQUAD_DOCTOR);
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  mover->SetPosition(camera::CameraUtils::GetCameraPositionToShow(*mover, doctor->GetPosition(), {760, 150}));
  const auto view = mover->GetCurrentPosition();
  GameDriver::Step(30);
  EXPECT_LT(glm::distance(mover->GetCurrentPosition(), view), .1f);
  EXPECT_EQ(Story::Root()->HintArrow->ArrowRotation, 180) << "it comes from below, as a control lies above";
  GameDriver::Step(120);
  EXPECT_EQ(Story::Root()->HintArrow->ArrowRotation, 0);
  EXPECT_TRUE(Ui::IsShown("Anywhere/Arrow"));
}

// Whoever aims at the paramedics may hit their ambulance.
TEST(WrongMenuTest, TheChiefStillSaysWhomToTapAndTheArrowLeadsThere) {
  GameDriver::StoreTutorialPlayer(4);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep05_04);
  const auto getAdvice = [] { return GameDriver::Read("Supervisors.HintText").ToText(); };
  TutorialPlayer::PlayUntil([&] { return getAdvice() == "TUT_006_C"; });
  ASSERT_TRUE(OperationPlayer::Select(OperationPlayer::WaitForIdle(realtimeoperations::SquadType::SQUAD_RTW)));
  GameDriver::Settle();
  EXPECT_EQ(getAdvice(), "TUT_006_C");
  Ui::Tap(glm::vec2(*Camera::GetMain()->ToScreen(Story::Root()->HintArrow->ArrowPosition)));
  GameDriver::Settle();
  EXPECT_EQ(getAdvice(), "TUT_007") << "their menu is open";
}

TEST(SecondAmbulanceTest, ItsPatientIsNotForgottenWhileTheMenuOfTheEmptyOneIsOpen) {
  using enum realtimeoperations::SquadType;
  GameDriver::StoreTutorialPlayer(4);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep05_04);
  const auto getAdvice = [] { return GameDriver::Read("Supervisors.HintText").ToText(); };
  TutorialPlayer::PlayUntil([&] { return getAdvice() == "TUT_006_C"; });
  const auto first = OperationPlayer::WaitForIdle(SQUAD_RTW);
  const auto second = As<realtimeoperations::Car>(realtimeoperations::GameSession::Instance().Operation->SpawnUnit("R_CAR_RW"));
  GameDriver::Until([&] { return OperationPlayer::IsIdle(second) && second->GetPassengerCount() == 0; });
  const OperationPlayer::Unit team = second->InitialPassengerList.front().Lock();
  GameDriver::Until([&] { return OperationPlayer::IsIdle(team); });
  OperationPlayer::Order(team, realtimeoperations::CommandType::CMD_LOAD_PERSON, OperationPlayer::Find("Injured_01"));
  GameDriver::Until([&] { return second->GetPassengerCount() > 1 && OperationPlayer::IsIdle(second); });
  ASSERT_TRUE(OperationPlayer::Select(first));
  GameDriver::Settle();
  EXPECT_EQ(getAdvice(), "TUT_007_A");
  const auto& arrows = Story::Root()->RealTime->OutsideViewHints->TutorialArrowList;
  ASSERT_EQ(arrows.GetCount(), 1);
  EXPECT_EQ(arrows[0]->ContentGameObject.Get().Lock().Get(), &second->GetObject());
}

TEST(CuttingLessonTest, TheDoctorIsSentMeanwhileAndTheHelicopterToAnotherPatient) {
  GameDriver::StoreTutorialPlayer(8);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSRU_01);
  const auto doctor = OperationPlayer::WaitForIdle(realtimeoperations::SquadType::SQUAD_DOCTOR);
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSRU_04);
  GameDriver::Settle();
  const auto treatment = doctor->GetCurrentAction();
  ASSERT_TRUE(treatment->Target);
  const auto& arrows = Story::Root()->RealTime->OutsideViewHints->TutorialArrowList;
  ASSERT_EQ(arrows.GetCount(), 1);
  EXPECT_NE(arrows[0]->ContentGameObject.Get().Lock().Get(), &treatment->Target->GetObject());
}

// Only a server throttles requests.
TEST(ThrottledOperationStartTest, ANewPlayerStillGetsToTheFirstOperation) {
  GameServer server;
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"mission/accept"};
  GameDriver::StoreTutorialPlayer();
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_01);
  EXPECT_TRUE(server.RefuseNext.empty());
}

TEST(ThrottledFirstVictoryTest, IsKnownInTheNextRun) {
  GameServer server;
  GameDriver::StoreTutorialPlayer();
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_13);
  server.RefusalCode = "THROTTLED";
  server.RefuseNext = {"put/index"};
  const Ref<tutorial::TutorialSystem> system = tutorial::TutorialSystem::Instance;
  TutorialPlayer::PlayUntil([&] { return !system; });
  GameDriver::Until([] { return Ui::IsShown("HUD_HQ"); });  // not in the first operation again
  GameDriver::Until([&] { return server.RefuseNext.empty(); });
}

// Neither before the victory nor in the very frame in which it is sent.
TEST(KilledFirstOperationTest, ItsRewardIsNeitherLostNorPaidTwice) {
  GameServer server;
  GameDriver::StoreTutorialPlayer();
  for (const bool isWon : {false, true}) {
    GameDriver::Start();
    TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_13);
    if (isWon) GameDriver::Until([] { return !Files::Persistent().List("kept-").empty(); });
    GameDriver::Kill();
  }
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep02_01_A);
  EXPECT_EQ(server.Rules->State.PlayerStatus.Counters.SuccessfulOperations, 1);
}

TEST(RefusedOperationStartTest, TheTutorialGoesOnAfterARestart) {
  GameServer server;
  const auto refused = ExpectLogged("Refused on purpose");
  server.RefuseNext = {"mission/accept"};
  GameDriver::StoreTutorialPlayer();
  GameDriver::Start();
  GameDriver::Until([&] { return server.RefuseNext.empty(); });
  GameDriver::Until([] { return GameDriver::IsOpen("FatalError"); });
  GameDriver::Step(30);
  Ui::Tap("Okay");
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep01_01);
}

// The last run's victory has to be sent first.
TEST(RefusedOperationStartTest, WhoStartsTooEarlyTriesAgainWithoutARestart) {
  GameServer server;
  const auto refused = ExpectLogged("Server |");
  server.RefusalCode = "THROTTLED";
  GameDriver::StoreTutorialPlayer(2);
  GameDriver::Start();
  GameDriver::Until([] { return bool(backend::auth::AuthStorage::Authenticated); });
  GetBackend()->RealTimeOperations->FinishFromLastRun(R"({"GameId": 7, "Result": {"UsedTime": 12}})");
  const auto tryAgain = [] { Ui::Tap("Information/Dialog/Frame/Content/Buttons/Okay"); };
  const auto readReason = [&] {
    GameDriver::Until([&, framesShown = 0]() mutable {
      server.RefuseNext = {"mission/complete_event"};
      return shell::WindowManager::Instance && GameDriver::IsOpen("Information") && ++framesShown > 60;
    });
    EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Error.ServerBusy"));
  };
  readReason();
  tryAgain();
  readReason();
  server.RefuseNext.clear();
  GameDriver::Step(200);
  tryAgain();
  const Ref<tutorial::TutorialSystem> system = tutorial::TutorialSystem::Instance;
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStep03_01_A);
  EXPECT_TRUE(system);
}

TEST(UnfinishedLessonTest, TheTutorialGoesOnWhenTheForestFireEndsWithoutTheHelicopter) {
  GameDriver::StoreTutorialPlayer(6);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSFU_02);
  GameDriver::Until([] { return TutorialPlayer::IsIn(TutorialStepEvent::TutorialStep08_01); }, framesOfABreak);
  TutorialPlayer::PlayUntil([] { return Ui::IsShown("HUD_HQ") && !TutorialPlayer::IsIn(TutorialStepEvent::TutorialStep08_01); });
}

TEST(UnfinishedLessonTest, TheAlarmBellIsExplainedThoughAnotherUnitWasCalledBefore) {
  GameDriver::StoreTutorialPlayer(6);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSFU_01_A);
  const Property<bool>& isBellShown = Story::Root()->HintArrow->ShowFastAlertActive;
  TutorialPlayer::PlayUntil([&] { return isBellShown && !Ui::IsShown("LoadingScreen"); });
  ASSERT_TRUE(OperationPlayer::CallIn("R_CAR_RW"));
  GameDriver::Settle();
  EXPECT_TRUE(isBellShown);
}

TEST(UnfinishedLessonTest, ASecondPressOnTheHelicopterLeadsTheArrowBackToIt) {
  GameDriver::StoreTutorialPlayer(6);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSFU_03);
  GameDriver::Settle();
  Ui::Tap("FireHelicopter");
  GameDriver::Settle();
  EXPECT_TRUE(TutorialPlayer::IsIn(TutorialStepEvent::TutorialStepSFU_02)) << TutorialPlayer::Describe();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSFU_04);
}

TEST(UnfinishedLessonTest, ItIsSkippedWithoutTheGivenHelicopters) {
  GameServer server;
  const auto refused = ExpectLogged("Refused on purpose");
  GameDriver::StoreTutorialPlayer(8);
  server.Rules->State.Inventory = {};
  server.RefuseNext = {"shop/buy"};
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSRU_05);
}

// Its patients would wait for ever.
TEST(UnfinishedLessonTest, WhoCanNotPayForUnitsMayLeave) {
  GameDriver::StoreTutorialPlayer(8);
  GameDriver::Start();
  TutorialPlayer::PlayUntil(TutorialStepEvent::TutorialStepSRU_00_A);
  auto& player = Story::Server().State.PlayerStatus;
  player.Credits = player.EMeralds = 0;
  Story::Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  TutorialPlayer::PlayUntil([] { return GameDriver::IsOpen("InsufficientCredits"); });
  GameDriver::Settle();
  Ui::Tap("Later");
  GameDriver::Settle();
  Ui::Tap("ReturnToBase");
  GameDriver::Settle();
  Ui::Tap("Okay");
  TutorialPlayer::PlayUntil([] { return Ui::IsShown("HUD_HQ") && !TutorialState::IsTutorialActive; });
}

INSTANTIATE_TEST_SUITE_P(
    , SlowPlayerTest,
    testing::Values(std::pair(0, std::vector{TutorialStepEvent::TutorialStep01_05_D, TutorialStepEvent::TutorialStep01_11}),
                    std::pair(2, std::vector{TutorialStepEvent::TutorialStep03_04_D, TutorialStepEvent::TutorialStep03_08_F}),
                    std::pair(4, std::vector{TutorialStepEvent::TutorialStep05_03}),
                    std::pair(8, std::vector{TutorialStepEvent::TutorialStepSRU_00_D})),
    [](const auto& info) { return "Step" + std::to_string(info.param.first + 1); });

}  // namespace vantor::test
