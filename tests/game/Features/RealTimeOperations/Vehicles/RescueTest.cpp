#include "engine/Scene/World.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionAirplane.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadBoat.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInBoat.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInHelicopter.h"
#include "game/Features/RealTimeOperations/Commands/CmdRetreat.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/AirplaneComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

using namespace realtimeoperations;

class RescueTest : public testing::Test {
 protected:
  static Ptr<VantorMobileObject> Spawn(const std::string& unitType) { return GameSession::Instance().Operation->SpawnUnit(unitType); }
  static Ptr<VantorMobileObject> Bring(const std::string& unitType) {
    const auto unit = Spawn(unitType);
    GameDriver::Until([&] { return OperationPlayer::IsIdle(unit); });
    return unit;
  }
  static Ref<VantorMobileObject> CallSpecialForce(const std::string& unitType, const Ptr<VantorGameObject>& target) {
    GameSession::Instance().SpecialForceTargets.emplace_back(target);
    return Spawn(unitType);
  }
  static Ptr<Human> FindPerson(std::string_view name) { return As<Human>(OperationPlayer::Find(name)); }
};

TEST_F(RescueTest, TheBoatKeepsASwimmerAboardUntilTheShoreHasRoom) {
  GameDriver::StartOperation("202_E");
  const auto swimmer = FindPerson("Swimmer_01");
  const auto boat = Bring("R_CAR_RB");
  GameDriver::Picture("boat_home");
  OperationPlayer::Order(boat, CommandType::CMD_LOAD_PASSENGER_IN_BOAT, swimmer);
  GameDriver::Until([&] { return As<Car>(boat)->ActionBar && boat->GetCurrentAction()->GetProgress() > .5f; });
  GameDriver::Picture("boat_rescues");
  GameDriver::Until([&] { return OperationPlayer::IsIdle(boat); });
  EXPECT_EQ(swimmer->GetTransporter(), boat);
  EXPECT_FALSE(swimmer->IsDrowning());

  const auto other = FindPerson("Swimmer_02");  // ordered while the boat's last seat was still free
  boat->GetPrototype<MedicalDepartment_RB>()->InjuredSlots = 1;
  boat->Queue<ActionLoadPassengerInBoat>()->Init(other);
  GameDriver::Until([&] { return OperationPlayer::IsIdle(boat); });
  EXPECT_TRUE(other->IsDrowning());
  EXPECT_FALSE(other->IgnoredBySquad);

  const auto shore = World::Find<ShipRescueArea>();
  const auto points = std::exchange(shore->RescuePoints, {});
  OperationPlayer::Order(boat, CommandType::CMD_UNLOAD_PASSENGER_FROM_BOAT);
  GameDriver::Until([&] { return OperationPlayer::IsIdle(boat); });
  EXPECT_EQ(boat->GetPassengerCount(), 1);
  GameDriver::Picture("boat_lands");

  shore->RescuePoints = points;
  OperationPlayer::TryOrder(boat, CommandType::CMD_UNLOAD_PASSENGER_FROM_BOAT, nullptr);
  GameDriver::Until([&] { return boat->GetPassengerCount() == 0; }, 60);
  EXPECT_LT(glm::distance(swimmer->GetPosition(), points.front()->GetPosition()), 1);
  EXPECT_EQ(shore->RescuePoints.size(), points.size() - 1);
  EXPECT_FALSE(swimmer->GetHealthComponent()->Invulnerable);
}

TEST_F(RescueTest, TheBoatLeavesASwimmerHalfWayForAnotherButNotToBringSomebodyAshore) {
  GameDriver::StartOperation("202_E");
  const auto first = FindPerson("Swimmer_01"), second = FindPerson("Swimmer_02");
  const auto boat = Bring("R_CAR_RB");
  const auto orderAndPullHalfWayIn = [&](const Ptr<Human>& swimmer) {
    OperationPlayer::Order(boat, CommandType::CMD_LOAD_PASSENGER_IN_BOAT, swimmer);
    GameDriver::Until([&] { return boat->GetCurrentAction()->Target == swimmer.Get() && boat->GetCurrentAction()->GetProgress() > .5f; });
  };
  orderAndPullHalfWayIn(first);
  orderAndPullHalfWayIn(second);
  EXPECT_TRUE(first->IsDrowning() && !first->GetTransporter());
  EXPECT_FALSE(first->IgnoredBySquad || first->GetHealthComponent()->Invulnerable);

  GameDriver::Until([&] { return OperationPlayer::IsIdle(boat); });
  orderAndPullHalfWayIn(first);
  OperationPlayer::Order(boat, CommandType::CMD_UNLOAD_PASSENGER_FROM_BOAT);
  GameDriver::Until([&] { return OperationPlayer::IsIdle(boat); });
  const auto shore = World::Find<ShipRescueArea>()->GetObject().GetPosition();
  for (const auto& swimmer : {first, second}) {
    EXPECT_FALSE(swimmer->IsDrowning() || swimmer->GetTransporter()) << swimmer->Name;
    EXPECT_LT(glm::distance(swimmer->GetPosition(), shore), 10) << swimmer->Name;
  }
}

TEST_F(RescueTest, TheWinchReachesAPersonAndSetsHerDownAtTheHelicoptersHome) {
  GameDriver::StartOperation("310_E");
  const auto person = FindPerson("Stranded_01");
  const auto helicopter = Bring("T_CAR_BH");
  const auto& stretcher = helicopter->Get<HelicopterComponent>()->Stretcher->GetObject();
  OperationPlayer::Order(helicopter, CommandType::CMD_LOAD_PASSENGER_IN_HELICOPTER, person);
  GameDriver::Until([&] { return bool(person->GetTransporter()); });
  EXPECT_LT(glm::distance(stretcher.GetPosition(), person->GetPosition()), 2.5f);
  EXPECT_TRUE(helicopter->BlockCommands);
  GameDriver::Picture("winch_up");

  const auto canBeCalledBack = [&] { return helicopter->IsSelectable && CmdRetreat().CheckActive(helicopter); };
  GameDriver::Until([&] { return !person->GetTransporter() || canBeCalledBack(); });
  ASSERT_FALSE(person->GetTransporter()) << "She could be kept aboard for good.";
  EXPECT_LT(glm::distance(stretcher.GetPosition(), person->GetPosition()), 2.5f);
  OperationPlayer::BringIntoView(person->GetPosition());
  GameDriver::Picture("winch_down");
}

TEST_F(RescueTest, AnInterruptedWinchWindsUpAndFreesUnitAndPerson) {
  GameDriver::StartOperation("310_E");
  const auto person = FindPerson("Stranded_01");
  const auto helicopter = Bring("T_CAR_BH");
  const auto rope = helicopter->Get<HelicopterComponent>()->Rope;
  helicopter->Queue<ActionLoadPassengerInHelicopter>()->Init(person);
  GameDriver::Until([&] { return rope->GetLocalScale().y > 3; }, 300);
  helicopter->ClearActions();
  EXPECT_EQ(rope->GetLocalScale().y, 1);
  EXPECT_TRUE(OperationPlayer::IsIdle(helicopter));
  EXPECT_FALSE(person->IgnoredBySquad);
}

TEST_F(RescueTest, ThePlaneWatersItsTargetInTheMiddleOfItsRunAndIsHiddenOtherwise) {
  GameDriver::StartOperation("141_E");
  const auto tree = OperationPlayer::Find("Tree_03");
  const auto plane = Spawn("F_CAR_LF");
  const auto body = plane->Get<AirplaneComponent>()->DisabledMesh;
  OperationPlayer::BringIntoView(tree->GetPosition());
  EXPECT_FALSE(body->IsActive());

  plane->Queue<ActionAirplane>()->Init(tree);
  GameDriver::Step(6 * 30);
  EXPECT_TRUE(body->IsActive() && tree->IsBurning());
  GameDriver::Step(45);
  EXPECT_NEAR(glm::distance(plane->GetPosition(), tree->GetTop()), 3, .5f);
  GameDriver::Picture("plane");
  GameDriver::Step(60);
  EXPECT_FALSE(tree->IsBurning());
  GameDriver::Until([&] { return !body->IsActive(); }, 6 * 30);
}

TEST_F(RescueTest, SpecialHelicoptersTakeTheTargetsThatSuitThemAndLeave) {
  GameDriver::StartOperation("141_E");
  const Ref<Human> patient = FindPerson("Injured_01");
  const auto tree = OperationPlayer::Find("Tree_03");
  GameSession::Instance().SpecialForceTargets.emplace_back(patient);
  const auto fireHelicopter = CallSpecialForce("S_CAR_LH", tree);
  const Ref<VantorMobileObject> rescueHelicopter = Spawn("S_CAR_RH");
  GameDriver::Until([&] { return bool(patient->GetTransporter()); }, 600);
  GameDriver::Picture("special_helicopters");
  GameDriver::Until([&] { return !tree->IsBurning(); }, 600);
  GameDriver::Until([&] { return !fireHelicopter && !rescueHelicopter; }, 600);
  EXPECT_FALSE(patient);
  const Ref<VantorMobileObject> latecomer = Spawn("S_CAR_RH");
  GameDriver::Until([&] { return !latecomer; }, 600);
}

TEST_F(RescueTest, AnEmptyTransporterTakesABoatAboardOnceThatHasStopped) {
  GameDriver::StartOperation("202_E");
  const auto transporter = Bring("T_CAR_KF");
  transporter->SetPrototype("SQUAD_BOAT_TRANSPORTER_EMTPY");
  const Ref<Car> boat = As<Car>(Spawn("R_CAR_RB"));
  GameDriver::Until([&] { return boat->HasAnyActions(); }, 10);
  transporter->Queue<ActionLoadBoat>()->Init(boat);
  GameDriver::Until([&] { return !boat->HasAnyActions(); });
  GameDriver::Until([&] { return !boat; }, 200);
  EXPECT_EQ(transporter->GetSquadType(), SquadType::SQUAD_BOAT_TRANSPORTER);
}

}  // namespace vantor::test
