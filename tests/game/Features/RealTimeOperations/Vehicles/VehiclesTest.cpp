#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionArrivedAtBase.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionEnterCar.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionExitCar.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/UnitCallinComponent.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

using namespace realtimeoperations;

class VehiclesTest : public testing::Test {
 protected:
  void SetUp() override { GameDriver::StartOperation("001_E"); }

  static Ptr<Car> Spawn(const std::string& unitType) { return As<Car>(GameSession::Instance().Operation->SpawnUnit(unitType)); }
  static void WaitUntilParked(const Ptr<Car>& car) {
    GameDriver::Until([&] { return car->IsSelectable && !car->HasAnyActions(); });
  }
};

TEST_F(VehiclesTest, EachRoadVehicleParksOnAHomeOfItsOwnAndLetsItsCrewOut) {
  const std::map<std::string, size_t> crews{{"F_CAR_RW", 2}, {"F_CAR_TL", 0}, {"F_CAR_DL", 0}, {"R_CAR_NA", 1},
                                            {"R_CAR_RW", 1}, {"R_CAR_SH", 1}, {"P_CAR_SW", 2}, {"P_CAR_SEK", 3},
                                            {"T_CAR_IG", 1}, {"T_CAR_AW", 0}, {"T_CAR_KF", 0}};
  std::map<std::string, Ptr<Car>> cars;
  for (const auto& [type, crew] : crews) cars[type] = Spawn(type);  // all in one frame

  std::set<Ptr<Waypoint>> homes;
  for (const auto& [type, car] : cars) {
    SCOPED_TRACE(type);
    WaitUntilParked(car);
    const auto home = car->GetHomePosition();
    EXPECT_TRUE(home->IsHomePosition() && homes.insert(home).second);
    EXPECT_LT(glm::distance(car->GetPosition(), home->position), .05f);
    ASSERT_EQ(car->InitialPassengerList.size(), crews.at(type));
    for (const auto& member : car->InitialPassengerList) {
      GameDriver::Until([&] { return glm::distance(member->GetPosition(), member->ConnectedCarHomePosition) < 1; },
                        300);  // beside what stands there
      EXPECT_LT(glm::distance(member->GetPosition(), car->GetPosition()), 6);
    }
  }
  OperationPlayer::BringIntoView(cars["R_CAR_SH"]->GetPosition());
  GameDriver::Picture("vehicles_parked");
}

TEST_F(VehiclesTest, AVehicleWithoutAFreeHomeStopsBeforeOne) {
  const auto operation = GameSession::Instance().Operation;
  const auto obstacle = SceneObject::Create("Obstacle");
  for (const auto& home : SplineWindow::FindTagged(VehiclePathTag)->GetSpline()->GetWaypoints(WayPointCategories::HOME_POSITION))
    home->blockedBy = obstacle;
  const auto first = Spawn("F_CAR_TL"), second = Spawn("F_CAR_TL");
  WaitUntilParked(first);
  WaitUntilParked(second);
  EXPECT_FALSE(first->GetHomePosition()->IsHomePosition());
  EXPECT_NE(first->GetHomePosition(), second->GetHomePosition());
  EXPECT_EQ(operation->CalledUnits.at("F_CAR_TL"), 2);
  EXPECT_FALSE(Spawn("../F_CAR_TL") || Spawn("F_PERS_FWM"));
}

TEST_F(VehiclesTest, AVehicleThatLeavesForGoodTakesItsCrewAndFreesItsHome) {
  const Ref<Car> car = Spawn("R_CAR_NA");
  GameDriver::Until([&] { return car->HasAction<ActionExitCar>() && !car->HasAction<ActionDriveTo>(); });
  GameDriver::Step(35);
  GameDriver::Picture("vehicle_arrives");
  WaitUntilParked(car);
  const auto home = car->GetHomePosition();
  const auto doctor = car->InitialPassengerList.at(0);
  doctor->Queue<ActionEnterCar>(ActionInsertMode::AIM_NEWLIST)->Init(car.Lock());
  GameDriver::Until([&] { return car->GetPassengerCount() == 1; }, 100);

  car->ReturnToHomePosition = false;
  car->Queue<ActionDriveTo>()->Init(car->Get<SquadRetractLogic>()->GetExitPath(), Siren::Off);
  car->Queue<ActionArrivedAtBase>();
  GameDriver::Step(30);
  GameDriver::Picture("vehicle_leaves");
  EXPECT_TRUE(home->isBlockedSpot());
  GameDriver::Until([&] { return !car || car->IsSelectable; });
  EXPECT_FALSE(car) << "It could be called back at the map's edge.";
  EXPECT_FALSE(doctor);
  EXPECT_FALSE(home->isBlockedSpot());
}

TEST_F(VehiclesTest, UnitsThatAreCalledTogetherSetOutOneAfterTheOther) {
  const auto operation = GameSession::Instance().Operation;
  const auto ladder = Spawn("F_CAR_DL");
  WaitUntilParked(ladder);
  for (int i = 0; i < 4; ++i) UnitCallinComponent::Add("F_CAR_TL");
  const auto getTimeOf = [&](int count) {
    GameDriver::Until([&] { return operation->CalledUnits["F_CAR_TL"] == count; });
    return Time::Now();
  };
  const double first = getTimeOf(1);
  EXPECT_NEAR(getTimeOf(2) - first, UnitCallinComponent::TIME_BETWEEN_CALLIN, .1);
  // One that is held up at the map's edge delays the next.
  const auto last = VantorEnviroment::Current().CarList.back();
  const auto follower = last->Get<FollowSpline>();
  GameDriver::Until([&] { return follower->IsMoving(); });
  follower->Pause();
  GameDriver::Step(60);
  EXPECT_EQ(operation->CalledUnits["F_CAR_TL"], 2);
  follower->Resume();
  getTimeOf(3);

  UnitCallinComponent::ClearList();
  EXPECT_EQ(operation->CalledUnits["F_CAR_TL"], 4);
}

}  // namespace vantor::test
