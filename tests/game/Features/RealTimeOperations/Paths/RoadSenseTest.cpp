/*
 * Plays operations with real units and checks how vehicles, boats and walkers share the way. A
 * typical test sets a scene with Begin, spawns units and steps the game until a condition holds.
 * Many of these conditions also measure: they keep the largest overlap of two footprints seen at
 * any poll, because a look at the end alone would miss a collision on the way. Units drive in
 * towards smaller z, which is how the tests tell who is ahead.
 */
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/CivilPath.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"
#include "game/Features/RealTimeOperations/Paths/RoadSense.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Paths/StepAside.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

namespace vantor::test {

using namespace realtimeoperations;

struct RoadSenseTest : ProvingGround {
  static Ptr<Car> Spawn(const std::string& unitType) { return As<Car>(GetOperation()->SpawnUnit(unitType)); }
  static bool IsParked(const Ptr<Car>& car) { return car->IsSelectable && !car->HasAnyActions(); }

  // Built from the collider's full size, so it follows the model of each unit. It is static
  // because the boat test, which runs without this fixture, uses it too.
  static Footprint FootprintOf(const Ptr<Car>& car) {
    return Footprint::OfBox(car->GetPosition(), car->GetObject().GetForward(), car->Get<BoxCollider>()->Size);
  }
};

TEST_F(RoadSenseTest, AUnitSteersRoundAWreckAndAPersonOnItsLane) {
  Begin({{"Roadblock CarWreck TowCar", "Civilian Person Decoration"}});
  const auto wreck = Find<Car>("Roadblock");
  const auto person = Find<Human>("Civilian");
  person->GetObject().SetPosition({57.5f, 0, 36});
  OperationPlayer::BringIntoView(wreck->GetPosition());

  const auto lorry = Spawn("F_CAR_TL");
  float overlap = 0;
  // Besides answering whether the lorry is past z, each call updates overlap, so the measuring
  // goes on only while this is being polled.
  const auto hasPassed = [&](float z) {
    const auto place = FootprintOf(lorry);
    overlap = std::max({overlap, place.GetOverlap(FootprintOf(wreck)), place.GetOverlap({Footprint::OnGround(person->GetPosition())})});
    return lorry->GetPosition().z < z;
  };
  GameDriver::Until([&] { return hasPassed(wreck->GetPosition().z); });
  GameDriver::Picture("swerving");
  // hasPassed stands first so that it still measures on the poll that ends the wait. The second
  // condition is needed for a home at z = 0 or above, where the lorry would never pass 0.
  GameDriver::Until([&] { return hasPassed(0) || IsParked(lorry); });
  GameDriver::Until([&] { return IsParked(lorry); });

  EXPECT_EQ(overlap, 0);
  EXPECT_LT(glm::distance(lorry->GetPosition(), lorry->GetHomePosition()->position), .05f);
}

TEST_F(RoadSenseTest, NobodyParksAcrossTheWayToAWreckWhileOtherHomesAreFree) {
  Begin({{"BehindTheLayBy CarWreck TowCar"}});
  const auto lorry = Spawn("F_CAR_TL");
  GameDriver::Until([&] { return IsParked(lorry); });
  // The home nearest to the wreck is looked up in the lorry's own network, so the two waypoints
  // can be compared by identity.
  EXPECT_NE(lorry->GetHomePosition(), GetOperation()->GetNetwork(*lorry).GetNearestWaypoint(WayPointCategories::HOME_POSITION,
                                                                                            Find("BehindTheLayBy")->GetPosition()));
}

TEST_F(RoadSenseTest, NobodyStopsOnAPatient) {
  Begin({{"Patient Person Injured", "PowerBox Defect DefectElectricity"}});
  // The first lorry only reveals which home this unit type chooses on an empty ground. It is
  // destroyed afterwards so that the patient alone can keep the next one away.
  const auto first = Spawn("F_CAR_TL");
  GameDriver::Until([&] { return IsParked(first); });
  const auto home = first->GetHomePosition();
  first->GetObject().Destroy();
  const auto patient = Find<Human>("Patient");
  // About 2.2 m from the middle of the home position, so a parked lorry would cover or touch the
  // patient without being centred on him.
  patient->GetObject().SetPosition(home->position + glm::vec3(1, 0, 2));

  const auto next = Spawn("F_CAR_TL");
  GameDriver::Until([&] { return IsParked(next); });
  EXPECT_NE(next->GetHomePosition(), home);
  // GetFree returns those of the given positions that can be used, so an empty result means that
  // this home is taken. The lorry asking is parked elsewhere and does not block it itself.
  EXPECT_TRUE(next->Get<SquadRetractLogic>()->GetFree({home}).empty());
  patient->GetHealthComponent()->IsInjured = false;
  patient->GetHealthComponent()->CheckedByDoc = true;
  EXPECT_TRUE(next->Get<SquadRetractLogic>()->GetFree({home}).empty()) << "he still lies there";
  patient->GetObject().Destroy();
  // One step passes before the home is asked for again, so that the removal can take effect.
  GameDriver::Step();
  EXPECT_FALSE(next->Get<SquadRetractLogic>()->GetFree({home}).empty());
}

TEST_F(RoadSenseTest, APasserByWalksRoundAParkedUnitAndAPersonWhoStands) {
  Begin({{"PowerBox Defect DefectElectricity", "Civilian Person Decoration"}});
  const auto lorry = Spawn("F_CAR_TL");
  GameDriver::Until([&] { return IsParked(lorry); });
  // The walk is 18 m long and leads straight through the parked lorry, from 9 m behind its centre
  // to 9 m in front.
  const auto start = lorry->GetPosition() - lorry->GetObject().GetForward() * 9.f;
  const auto goal = lorry->GetPosition() + lorry->GetObject().GetForward() * 9.f;
  const auto lane = SceneObject::Create("Lane")->Add<SplineWindow>();
  lane->Points = {start, goal};
  const auto passer = World::Instantiate("roads/Passer");
  lane->GetObject().Add<CivilPathRef>()->targets.emplace_back(passer);
  lane->Init();
  const auto person = Find<Human>("Civilian");
  // This puts the person on the same line, 3 m after the start and before the lorry.
  person->GetObject().SetPosition(lorry->GetPosition() - lorry->GetObject().GetForward() * 6.f);
  // The gap starts at 1 and can only shrink, so it records the closest approach below 1 m.
  float overlap = 0, gap = 1;
  GameDriver::Until([&] {
    overlap = std::max(overlap, FootprintOf(lorry).GetOverlap({Footprint::OnGround(passer->GetPosition())}));
    gap = std::min(gap, glm::distance(person->GetPosition(), passer->GetPosition()));
    return glm::distance(passer->GetPosition(), goal) < 1;
  });
  EXPECT_EQ(overlap, 0);
  EXPECT_GT(gap, .5f);
}

TEST_F(RoadSenseTest, AFastUnitStaysBehindASlowOne) {
  Begin({{"PowerBox Defect DefectElectricity"}});
  const auto crane = Spawn("T_CAR_KF");
  Play(1);
  const auto patrol = Spawn("P_CAR_SW");
  float overlap = 0;
  GameDriver::Until([&] {
    // Overlap counts only while the crane is moving. What happens around it once it has stopped is
    // not part of this check.
    if (crane->Get<FollowSpline>()->IsMoving()) overlap = std::max(overlap, FootprintOf(crane).GetOverlap(FootprintOf(patrol)));
    return IsParked(crane) && IsParked(patrol);
  });
  EXPECT_EQ(overlap, 0);
}

TEST_F(RoadSenseTest, ACrewThatWaitsInTheWayStepsAside) {
  Begin({{"PowerBox Defect DefectElectricity"}});
  const auto first = Spawn("F_CAR_RW");
  GameDriver::Until([&] { return IsParked(first) && first->PassengerList.empty(); });
  // PassengerList is empty once the crew has got out, so the person comes from
  // InitialPassengerList, which still refers to the crew.
  const auto person = first->InitialPassengerList.front().Lock();
  GameDriver::Until([&] { return person->IsCurrentAction<ActionIdle>(); });
  const auto next = Spawn("F_CAR_TL");
  // The home is not set right after spawning. The person can be put on it only once it is known,
  // while the lorry is still on its way.
  GameDriver::Until([&] { return bool(next->GetHomePosition()); });
  person->GetObject().SetPosition(next->GetHomePosition()->position);

  float overlap = 0;
  GameDriver::Until([&] {
    overlap = std::max(overlap, FootprintOf(next).GetOverlap({Footprint::OnGround(person->GetPosition())}));
    return IsParked(next);
  });
  EXPECT_EQ(overlap, 0);
}

TEST_F(RoadSenseTest, NobodyStepsAsideOntoAPatient) {
  Begin({{"Patient Person Injured", "PowerBox Defect DefectElectricity"}});
  const auto engine = Spawn("F_CAR_RW");
  GameDriver::Until([&] { return IsParked(engine) && engine->PassengerList.empty(); });
  const auto person = engine->InitialPassengerList.front().Lock();
  const auto place = engine->GetPosition() + engine->GetObject().GetForward() * 8.f;
  // Puts the person back on the same place each time, so two results can be compared. The first
  // call finds the preferred spot, the patient is laid there, and the second call must then end
  // more than 2 m away.
  const auto findSpotBeside = [&] {
    GameDriver::Until([&] { return person->IsCurrentAction<ActionIdle>(); });
    person->GetObject().SetPosition(place);
    const std::vector way{Footprint::OfBox(place, engine->GetObject().GetForward(), {2.5f, 0, 7})};
    SendIdlersAside(way, way);
    // Waiting for the idle action to end comes first. Without it the next wait would be fulfilled
    // at once and the starting place would be returned.
    GameDriver::Until([&] { return !person->IsCurrentAction<ActionIdle>(); });
    GameDriver::Until([&] { return person->IsCurrentAction<ActionIdle>(); });
    return person->GetPosition();
  };
  const auto patient = Find<Human>("Patient");
  patient->GetObject().SetPosition(findSpotBeside());
  EXPECT_GT(glm::distance(findSpotBeside(), patient->GetPosition()), 2);
}

TEST_F(RoadSenseTest, ParamedicsWhoMayTakeNoOrderWaitAtTheirPlace) {
  Begin({{"PowerBox Defect DefectElectricity"}});
  const auto ambulance = Spawn("R_CAR_RW");
  GameDriver::Until([&] { return IsParked(ambulance) && ambulance->PassengerList.empty(); });
  const auto team = ambulance->InitialPassengerList.front().Lock();
  GameDriver::Until([&] { return team->IsCurrentAction<ActionIdle>(); });
  const auto place = team->GetPosition();
  team->IsSelectable = false;  // as a lesson does
  Play(3);
  EXPECT_LT(glm::distance(team->GetPosition(), place), .1f);
}

TEST_F(RoadSenseTest, OnlyVehiclesOfTheSameNetworkMakeRoom) {
  GameDriver::StartOperation("147_E");
  const auto tanker = Spawn("F_CAR_TL"), ambulance = Spawn("R_CAR_RW"), helicopter = Spawn("T_CAR_BH");
  const auto waits = [&] { return tanker->AwaitsOrder(); };
  GameDriver::Until(waits);
  const auto stop = tanker->Get<SquadRetractLogic>()->GetPositions(WayPointCategories::EXTINGUISH).front();
  tanker->Queue<ActionDriveTo>()->Init(stop, Siren::Off);
  // These steps let the queued drive begin. The tanker could otherwise still count as waiting, and
  // the next wait would end before it had left.
  GameDriver::Step(2);
  GameDriver::Until(waits);
  // The helicopter has to ask first, because the ambulance's request sends the tanker away and
  // would leave nothing to compare.
  helicopter->Get<SquadRetractLogic>()->MakeRoomAt(*stop);
  EXPECT_TRUE(waits()) << "for a helicopter that flies above it";
  ambulance->Get<SquadRetractLogic>()->MakeRoomAt(*stop);
  EXPECT_FALSE(waits());
}

TEST_F(RoadSenseTest, AUnitBacksUpWhereItsWayTurnsBackInsteadOfSpinningRound) {
  Begin({{"PowerBox Defect DefectElectricity"}});
  std::vector<Ptr<Car>> cars;  // on both sides of the street
  for (const char* unitType : {"F_CAR_RW", "F_CAR_TL", "T_CAR_KF", "R_CAR_RW"}) cars.push_back(Spawn(unitType));
  GameDriver::Until([&] { return std::ranges::all_of(cars, IsParked); });
  // The smallest dot product of the headings before and after one step: 1 means no turn, and .5 a
  // turn of 60 degrees within a single step.
  float sharpest = 1;
  for (const auto& car : cars) {
    const auto ways = car->Get<SquadRetractLogic>();
    ways->DriveAlong(ways->GetExitPath());
    // The exchange clears Arrived while reading it, so the flag is spent when the loop ends. The
    // heading is taken again after each step, which makes every comparison span exactly one step.
    for (auto heading = car->GetObject().GetForward(); !std::exchange(ways->Arrived, false); heading = car->GetObject().GetForward()) {
      GameDriver::Step();
      sharpest = std::min(sharpest, glm::dot(heading, car->GetObject().GetForward()));
    }
  }
  EXPECT_GT(sharpest, .5f);
}

TEST(BoatCourseTest, ABoatGoesRoundAnotherThatLiesInItsWay) {
  GameDriver::StartOperation("131_E");
  auto& operation = *GameSession::Instance().Operation;
  const auto first = As<Car>(operation.SpawnUnit("R_CAR_RB")), second = As<Car>(operation.SpawnUnit("R_CAR_RB"));
  GameDriver::Until([&] { return OperationPlayer::IsIdle(first) && OperationPlayer::IsIdle(second); });
  float overlap = 0;
  for (const auto& [boat, swimmer] : {std::pair(first, "Swimmer_01"), std::pair(second, "Swimmer_03")}) {
    const auto& rescuer = *boat;
    OperationPlayer::Order(boat, CommandType::CMD_LOAD_PASSENGER_IN_BOAT, OperationPlayer::Find(swimmer));
    // Both boats are measured whichever of them has the order. The second is sent only after the
    // first has its swimmer aboard, so each has to deal with the other where it lies at that time.
    GameDriver::Until([&] {
      overlap = std::max(overlap, RoadSenseTest::FootprintOf(first).GetOverlap(RoadSenseTest::FootprintOf(second)));
      return rescuer.GetPassengerCount() > 0;
    });
  }
  EXPECT_EQ(overlap, 0);
}

TEST_F(RoadSenseTest, AVehicleThatNeverMovesOnHoldsNobodyUpForLong) {
  Begin({{"PowerBox Defect DefectElectricity"}});
  const auto stalled = Spawn("T_CAR_KF");
  Play(2);
  // By now the crane is on its way in, so pausing it leaves it standing on the road and not at a
  // home.
  stalled->Get<FollowSpline>()->Pause();
  const auto next = Spawn("F_CAR_TL");
  Play(3);
  // A larger z means that the lorry is still behind the crane, so it does wait at first.
  EXPECT_GT(next->GetPosition().z, stalled->GetPosition().z);
  // Patience has to run out first, and the remaining time must be enough for the lorry to get past
  // and park.
  Play(RoadSense::Patience + 6);
  EXPECT_TRUE(IsParked(next));
}

}  // namespace vantor::test
