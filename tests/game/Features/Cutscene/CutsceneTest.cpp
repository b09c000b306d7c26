#include "engine/Animation/Animator.h"
#include "engine/Scene/World.h"
#include "game/Camera/ChangeValueOnPinch.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Diagnostics/CheatMenuContext.h"
#include "game/Features/Cutscene/Contexts/CutsceneContext.h"
#include "game/Features/Cutscene/Steps/VehicleSpawnData.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/Systems/RunningOperationSystem.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Tutorial/Missions/TutorialMission.h"
#include "game/Shell/WindowUtils.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

namespace rto = realtimeoperations;

// Lets a test change the cutscene before it is loaded.
struct EventWithOpening : tutorial::TutorialMission {
  static inline std::function<void()> ChangeSteps;
  void OnPostInit() override {
    if (ChangeSteps) ChangeSteps();
    TutorialMission::OnPostInit();
  }
};

struct CutsceneTest : Story {
  void SetUp() override {}
  static void Start(const std::string& eventId) {
    GameDriver::StoreRichPlayer();
    Enter();
    rto::RunningOperationSystem::CreateTutorialMission = []() -> Ptr<rto::OperationBase> { return New<EventWithOpening>(); };
    GameDriver::StartOperation(eventId);
  }
  static bool IsPlaying() { return Root()->RealTime->Cutscene->IsRunning; }
  static void PlayUntilSecond(float second) {
    GameDriver::Until([&] { return rto::GameSession::Instance().Operation->OperationTime >= second; });
    GameDriver::Picture("opening-" + std::to_string(static_cast<int>(second)));
  }
  static Ptr<rto::Car> FindUnit(rto::SquadType type) {
    return As<rto::Car>(rto::VantorEnviroment::Current().GetAllSquadOfTyp(rto::ActorType::AT_CAR, type).at(0));
  }
};

TEST_F(CutsceneTest, TheFirstOperationOpensWithItsAccident) {
  Start("172Tut_M01");
  const auto mover = World::Find<camera::EasedMovementBehaviour>();
  const auto engineer = As<rto::Human>(OperationPlayer::Find("engineer_tutorial"));
  const auto transformer = OperationPlayer::Find("transformerhouse");
  PlayUntilSecond(1);
  const auto firstView = mover->GetCurrentPosition();
  EXPECT_FALSE(mover->HardBounds->IsEnabled());
  EXPECT_FALSE(World::FindObject("Short Circuit"));

  PlayUntilSecond(3.8f);
  EXPECT_GT(glm::distance(mover->GetCurrentPosition(), firstView), 20);
  EXPECT_FLOAT_EQ(World::Find<camera::ChangeValueOnPinch>()->CurrentValue, 80);
  EXPECT_TRUE(World::FindObject("Short Circuit"));

  PlayUntilSecond(6.5f);
  EXPECT_FALSE(World::FindObject("Short Circuit"));
  EXPECT_TRUE(transformer->GetObject().FindPath("burn_half")->IsActive());
  EXPECT_FALSE(transformer->IsBurning() || engineer->IsInjured()) << "so far it is only for show";

  for (const float second : {10, 13}) PlayUntilSecond(second);
  EXPECT_TRUE(IsPlaying());
  PlayUntilSecond(17);
  EXPECT_FALSE(IsPlaying());
  EXPECT_TRUE(mover->HardBounds->IsEnabled());
  EXPECT_TRUE(transformer->IsBurning() && engineer->IsInjured() && engineer->GetObject().IsActive());
  EXPECT_TRUE(FindUnit(rto::SquadType::SQUAD_RTW)->IsSelectable);
  EXPECT_EQ(OperationPlayer::Play(), rto::OperationResult::MR_SUCCESS);
}

TEST_F(CutsceneTest, AMessageInterruptsItAndCanBeTappedAway) {
  Start("172Tut_M01");
  GameDriver::Until(IsPlaying);
  GameDriver::Step(30);
  WindowUtils::ShowInformationDialog("Errands.TooFewUnits.Title", "Errands.TooFewUnits.Text");
  GameDriver::Step(60);
  Ui::Tap("Information/Dialog/Frame/Content/Buttons/Okay");
  GameDriver::Until([] { return !GameDriver::IsOpen("Information"); });
  GameDriver::Until([] { return !IsPlaying(); });
}

TEST_F(CutsceneTest, EndsWithItsOperation) {
  Start("172Tut_M01");
  GameDriver::Until(IsPlaying);
  GameDriver::Step(30);
  New<diagnostics::CheatMenuContext>()->FinishOperation(static_cast<int>(operations::MissionOutcome::Gold));
  GameDriver::LeaveOperation();
}

TEST_F(CutsceneTest, AUnitCanStandParkedOrBeFollowedByTheCamera) {
  EventWithOpening::ChangeSteps = [] {
    const auto vehicles = World::FindAll<cutscene::VehicleSpawnData>();
    vehicles[0]->driveIntoMap = false;
    vehicles[1]->followWithCamera = true;
    vehicles[1]->startDelay = 16;
    vehicles[1]->duration = 60;
  };
  Start("172Tut_M01");
  PlayUntilSecond(1);
  const auto engine = FindUnit(rto::SquadType::SQUAD_RW), doctorsCar = FindUnit(rto::SquadType::SQUAD_NAW);
  EXPECT_LT(glm::distance(engine->GetPosition(), engine->GetHomePosition()->position), .1f);

  GameDriver::Until([] { return !IsPlaying(); }, 40 * 30);
  EXPECT_TRUE(engine->PassengerList.empty());
  EXPECT_LT(glm::distance(glm::vec2(Camera::GetMain()->ToScreen(doctorsCar->GetPosition()).value()), {640, 360}), 20);
}

TEST_F(CutsceneTest, AnOperationWithoutOneBeginsAtOnce) {
  Start("173Tut_M02");
  EXPECT_FALSE(IsPlaying());
  EXPECT_TRUE(OperationPlayer::Find("barn")->IsBurning());
}

}  // namespace vantor::test
