#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Lifting/CraneAnimationBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Lifting/LadderAnimationBehaviour.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

using realtimeoperations::CommandType;
using realtimeoperations::CraneAnimationBehaviour;
using realtimeoperations::LadderAnimationBehaviour;
using realtimeoperations::OperationResult;
using realtimeoperations::SquadType;

static OperationPlayer::Unit CallAndWaitFor(const std::string& unitType, SquadType squadType) {
  EXPECT_TRUE(OperationPlayer::CallIn(unitType));
  return OperationPlayer::WaitForIdle(squadType);
}

static float GetGroundDistance(glm::vec3 a, glm::vec3 b) { return glm::length(glm::vec2(a.x - b.x, a.z - b.z)); }

TEST(LiftingTest, TheCraneHooksTheDebrisWhereItLiesAndFreesTheBuried) {
  GameDriver::StartOperation("195_E");
  const auto crane = CallAndWaitFor("T_CAR_KF", SquadType::SQUAD_CRANE);
  const auto hook = crane->GetObject().GetBelow<CraneAnimationBehaviour>()->Hook;
  const auto debris = OperationPlayer::Find("Debris_01");
  const glm::vec3 place = debris->GetPosition();
  OperationPlayer::Order(crane, CommandType::CMD_LIFT_DEBRIS, debris);

  GameDriver::Until([&] { return debris->GetObject().IsBelow(*hook); });
  GameDriver::Picture("crane-hooks");
  EXPECT_LT(GetGroundDistance(hook->GetPosition(), place), .5f);
  GameDriver::Until([&] { return GetGroundDistance(debris->GetPosition(), place) > 4; });
  GameDriver::Picture("crane-swings");
  EXPECT_GT(debris->GetPosition().y, place.y + 1);
  GameDriver::Until([&] { return debris->WasLifted; });
  EXPECT_NEAR(debris->GetPosition().y, place.y, .1f);
  GameDriver::Step(12);
  GameDriver::Picture("crane-drops");
  EXPECT_EQ(OperationPlayer::Play(), OperationResult::MR_SUCCESS);
}

TEST(LiftingTest, AnInterruptedLiftCanBeDoneAgain) {
  GameDriver::StartOperation("195_E");
  const auto crane = CallAndWaitFor("T_CAR_KF", SquadType::SQUAD_CRANE);
  const auto debris = OperationPlayer::Find("Debris_01");
  const glm::vec3 place = debris->GetPosition();
  OperationPlayer::Order(crane, CommandType::CMD_LIFT_DEBRIS, debris);
  GameDriver::Until([&] { return debris->GetPosition().y > place.y + 1; });

  crane->ClearActions();
  EXPECT_LT(glm::distance(debris->GetPosition(), place), .01f);
  EXPECT_EQ(OperationPlayer::Play(), OperationResult::MR_SUCCESS);
}

TEST(LiftingTest, TheCranePullsASunkenCarOntoTheQuay) {
  GameDriver::StartOperation("139_E");
  const auto crane = CallAndWaitFor("T_CAR_KF", SquadType::SQUAD_CRANE);
  const auto car = OperationPlayer::Find("SunkenCar_01");
  const auto model = car->GetObject().FindPath("Model");
  const glm::vec3 place = model->GetPosition(), up = model->GetUp();
  OperationPlayer::Order(crane, CommandType::CMD_LIFT_DEBRIS, car);
  GameDriver::Until([&] { return car->GetPosition().y > 1; });
  GameDriver::Picture("crane-car");
  crane->ClearActions();
  EXPECT_LT(glm::distance(model->GetPosition(), place) + glm::distance(model->GetUp(), up), .01f) << "it lies as before";

  OperationPlayer::Play([&] { return car->WasLifted; });
  GameDriver::Picture("crane-car-down");
  EXPECT_FALSE(car->IsSunken);
  EXPECT_NEAR(model->GetPosition().y, 0, .1f);
  EXPECT_GT(model->GetUp().y, .99f);
  EXPECT_EQ(OperationPlayer::Play(), OperationResult::MR_SUCCESS);
}

TEST(LiftingTest, TheLaddersCageComesToTheWindowAndFoldsUpAgain) {
  GameDriver::StartOperation("190_E");
  const auto vehicle = CallAndWaitFor("F_CAR_DL", SquadType::SQUAD_DLF);
  const auto cage = vehicle->GetObject().GetBelow<LadderAnimationBehaviour>()->personHolder;
  const glm::vec3 rest = vehicle->GetObject().ToLocal(cage->GetPosition());
  const auto house = OperationPlayer::Find("RescueHouse_01");
  const auto rescue = house->Get<realtimeoperations::HouseRescuePersonComponent>();
  const auto person = rescue->InitializedAmbientPerson;
  const glm::vec3 window = person->GetPosition();
  OperationPlayer::Order(vehicle, CommandType::CMD_TURNTABLE, house);

  GameDriver::Until([&] { return person->IsBelow(*cage); });
  GameDriver::Picture("ladder-at-window");
  EXPECT_LT(glm::distance(cage->GetPosition(), window), 1.6f);
  GameDriver::Step(90);
  GameDriver::Picture("ladder-returns");
  GameDriver::Until([&] { return !vehicle->HasAnyActions(); });
  EXPECT_LT(glm::distance(vehicle->GetObject().ToLocal(cage->GetPosition()), rest), .1f);
  EXPECT_FALSE(rescue->IsRunningObjectiveDone) << "the person was saved";
}

}  // namespace vantor::test
