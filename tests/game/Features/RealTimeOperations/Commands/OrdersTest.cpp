#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Scene/Time.h"
#include "game/Camera/CameraUtils.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithCannon.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionExtinguishWithHose.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionHydrantInUse.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionHeal.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionAirplane.h"
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInBoat.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/TD_TT.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/UI/ScreenPlan.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

using namespace realtimeoperations;

// Orders given by taps, above all those that the automatic player has no use for.
class OrdersTest : public testing::Test {
 protected:
  using enum CommandType;
  using enum SquadType;
  using Player = OperationPlayer;

  static Player::Unit Call(const std::string& vehicle, SquadType unit) {
    EXPECT_TRUE(Player::CallIn(vehicle));
    return Player::WaitForIdle(unit);
  }

  static Ptr<Command> GetCommand(CommandType type) { return GameSession::Instance().GameCommandManager->GetCommandByType(type); }

  static Player::Target FindNearestTarget(const Player::Unit& unit, CommandType type, glm::vec3 place) {
    std::vector<Player::Target> targets;
    for (const auto& entry : VantorEnviroment::Current().BaseObjectList)
      if (const auto object = As<VantorGameObject>(entry); object && GetCommand(type)->CheckTarget({nullptr, unit, object}))
        targets.push_back(object);
    if (targets.empty()) throw InvalidOperationError("No target for " + ToName(type));
    return std::ranges::min(targets, {}, [&](const Player::Target& target) { return glm::distance(target->GetPosition(), place); });
  }

  static glm::vec3 GetFirePlace() { return VantorEnviroment::Current().GetBurningObjects().front()->GetPosition(); }

  static void WaitForHalfOfItsWork(const Player::Unit& unit) {
    GameDriver::Until([&] { return unit->GetCurrentAction() && unit->GetCurrentAction()->GetProgress() > .5f; });
  }
};

TEST_F(OrdersTest, AFirefighterCoolsWhatIsThreatenedAndPacksHisHoseUpWhenHeRetreats) {
  GameDriver::StartOperation("005_E");
  const auto firefighter = As<Human>(Call("F_CAR_RW", SQUAD_FIREFIGHTER));
  Player::Order(firefighter, CMD_EQUIP_HOSE);
  GameDriver::Until([&] { return GetCommand(CMD_COOLDOWN_HOSE)->CheckCaller(firefighter); });
  const auto neighbour = FindNearestTarget(firefighter, CMD_COOLDOWN_HOSE, GetFirePlace());
  Player::Order(firefighter, CMD_COOLDOWN_HOSE, neighbour);
  GameDriver::Until([&] { return firefighter->IsCurrentAction<ActionExtinguishWithHose>(); });
  GameDriver::Step(5 * 30);
  GameDriver::Picture("cooling-hose");
  EXPECT_TRUE(firefighter->IsCurrentAction<ActionExtinguishWithHose>());
  EXPECT_FALSE(neighbour->IsBurning());

  const auto hydrant = firefighter->AttachedHydrant.Lock();
  Player::Order(firefighter, CMD_RETREAT);
  GameDriver::Until([&] { return Player::IsIdle(firefighter); });
  EXPECT_FALSE(firefighter->AttachedHydrant || hydrant->HasAction<ActionHydrantInUse>());
  EXPECT_LT(glm::distance(firefighter->GetPosition(), firefighter->ConnectedCarHomePosition), 1);
}

TEST_F(OrdersTest, AToolIsFetchedOnlyIfThereIsWorkForIt) {
  using enum Obstacle;
  struct Case {
    std::string Event;
    bool AreHydrantsTaken;
    Obstacle Hose, Extinguisher;
  };
  for (const auto& [event, areHydrantsTaken, hose, extinguisher] :
       {Case{"005_E", false, None, None}, Case{"005_E", true, ExtinguisherOnly, None}, Case{"121_E", false, None, Unsuitable},
        Case{"121_E", true, NoHydrant, Unsuitable}, Case{"002_E", false, Unsuitable, Unsuitable}}) {
    GameDriver::StartOperation(event);
    const auto firefighter = Call("F_CAR_RW", SQUAD_FIREFIGHTER);
    for (const auto& hydrant : VantorEnviroment::Current().HydrantList)
      if (areHydrantsTaken) hydrant->Queue<ActionWait>()->Init(60);
    EXPECT_EQ(GetCommand(CMD_EQUIP_HOSE)->FindLeastObstacle(firefighter), hose) << event;
    EXPECT_EQ(GetCommand(CMD_EQUIP_EXTINGUISHER)->FindLeastObstacle(firefighter), extinguisher) << event;
  }
}

TEST_F(OrdersTest, TheShearsAreFetchedBeforeAFireIsOutButNotForWhomAColleagueFrees) {
  GameDriver::StartOperation("010_E");
  const auto firefighter = Call("F_CAR_RW", SQUAD_FIREFIGHTER);
  const auto getObstacle = [&] { return GetCommand(CMD_EQUIP_SHEARS)->FindLeastObstacle(firefighter); };
  const auto fence = FindNearestTarget(firefighter, CMD_USESHEARS, {});
  EXPECT_EQ(getObstacle(), Obstacle::None);
  fence->IgnoredBySquad = true;
  EXPECT_EQ(getObstacle(), Obstacle::Taken);
}

TEST_F(OrdersTest, ACannonKeepsANeighbourOfTheFireFromIgniting) {
  GameDriver::StartOperation("141_E");
  const auto tanker = Call("F_CAR_TL", SQUAD_TLF);
  const auto neighbour = FindNearestTarget(tanker, CMD_COOLDOWN_CANNON, GetFirePlace());
  Player::Order(tanker, CMD_COOLDOWN_CANNON, neighbour);
  GameDriver::Step(60 * 30);
  GameDriver::Picture("cooling-cannon");
  EXPECT_TRUE(tanker->IsCurrentAction<ActionExtinguishWithCannon>());
  EXPECT_FALSE(neighbour->IsBurning());
}

TEST_F(OrdersTest, ACannonDrivesWithinRangeAndFreesItsStopWhenItRetreats) {
  GameDriver::StartOperation("133_E");
  const auto tanker = Call("F_CAR_TL", SQUAD_TLF);
  const auto ways = tanker->Get<SquadRetractLogic>();
  EXPECT_FALSE(GetCommand(CMD_RETREAT)->CheckActive(tanker));
  const auto fires = VantorEnviroment::Current().GetBurningObjects();
  const auto distance = [&](const Player::Target& fire) { return glm::distance(fire->GetPosition(), tanker->GetPosition()); };
  Player::Order(tanker, CMD_EXTINGUISH_CANNON, std::ranges::max(fires, {}, distance));
  GameDriver::Until([&] { return tanker->IsCurrentAction<ActionExtinguishWithCannon>(); });
  const auto stop = ways->CurrentPos;
  ASSERT_NE(stop, ways->HomePos);
  EXPECT_TRUE(stop->isBlockedSpot());

  Player::Order(tanker, CMD_RETREAT);
  EXPECT_FALSE(tanker->IsSelectable);
  GameDriver::Until([&] { return Player::IsIdle(tanker); });
  EXPECT_EQ(ways->CurrentPos, ways->HomePos);
  EXPECT_FALSE(stop->isBlockedSpot());
}

TEST_F(OrdersTest, AVehicleThatHasFinishedMakesRoomForTheTowTruck) {
  GameDriver::StartOperation("009_E");
  const auto tanker = Call("F_CAR_TL", SQUAD_TLF), truck = Call("T_CAR_AW", SQUAD_TOWCAR);
  const auto wreck = As<Car>(FindNearestTarget(truck, CMD_TOWCAR, {}));
  const auto stops = wreck->GetTowCarNodes();
  ASSERT_EQ(stops.size(), 1u);
  auto& patient = VantorEnviroment::Current().GetInjuredPersons().front()->GetObject();
  const auto place = patient.GetPosition();
  patient.SetPosition(stops.front()->position);
  EXPECT_EQ(GetCommand(CMD_TOWCAR)->FindObstacle({nullptr, truck, wreck}), Obstacle::InjuredAtStop);
  patient.SetPosition(place);
  tanker->Queue<ActionDriveTo>(ActionInsertMode::AIM_NEWLIST)->Init(stops.front(), Siren::Off);
  GameDriver::Until([&] { return stops.front()->isBlockedSpot(); });
  EXPECT_EQ(GetCommand(CMD_TOWCAR)->FindObstacle({nullptr, truck, wreck}), Obstacle::NoStop);
  GameDriver::Until([&] { return Player::IsIdle(tanker); });

  Player::Order(truck, CMD_TOWCAR, wreck);
  GameDriver::Until([&] { return As<TD_TT>(truck)->IsLoaded(); });
  const auto ways = tanker->Get<SquadRetractLogic>();
  EXPECT_EQ(ways->CurrentPos, ways->HomePos);
}

TEST_F(OrdersTest, AnIdleVehicleMakesRoomAlsoBesideTheStopOfTheTowTruck) {
  GameDriver::StartOperation("106_E");
  const auto tanker = Call("F_CAR_TL", SQUAD_TLF), truck = Call("T_CAR_AW", SQUAD_TOWCAR);
  const auto wreck = Player::Find("Wreck_04");
  const auto ways = tanker->Get<SquadRetractLogic>();
  const auto beside =
      Spline::GetNearestWaypoint(ways->GetPositions(WayPointCategories::EXTINGUISH), wreck->GetPosition() + glm::vec3(6, 0, 8));
  tanker->Queue<ActionDriveTo>(ActionInsertMode::AIM_NEWLIST)->Init(beside, Siren::Off);
  GameDriver::Until([&] { return ways->CurrentPos == beside && Player::IsIdle(tanker); });

  Player::Order(truck, CMD_TOWCAR, wreck);
  GameDriver::Until([&] { return As<TD_TT>(truck)->IsLoaded(); });
  EXPECT_EQ(ways->CurrentPos, ways->HomePos);
}

TEST_F(OrdersTest, NobodyIsSentWhereNoWayLeads) {
  GameDriver::StartOperation("010_E");
  const auto patient = VantorEnviroment::Current().GetInjuredPersons().front();
  EXPECT_EQ(GetCommand(CMD_HEAL_PERSON)->FindObstacle({nullptr, nullptr, patient}), Obstacle::NoWay) << "before anybody is there";
  const auto doctor = Call("R_CAR_NA", SQUAD_DOCTOR);
  EXPECT_EQ(GetCommand(CMD_HEAL_PERSON)->FindLeastObstacle(doctor), Obstacle::NoWay);
  const auto firefighter = Call("F_CAR_RW", SQUAD_FIREFIGHTER);
  Player::Order(firefighter, CMD_EQUIP_SHEARS);
  GameDriver::Until([&] { return GetCommand(CMD_USESHEARS)->CheckCaller(firefighter); });
  Player::Order(firefighter, CMD_USESHEARS, FindNearestTarget(firefighter, CMD_USESHEARS, {}));
  GameDriver::Until([&] { return GetCommand(CMD_HEAL_PERSON)->CheckActive(doctor); });
  Player::Order(doctor, CMD_HEAL_PERSON, FindNearestTarget(doctor, CMD_HEAL_PERSON, {}));
  GameDriver::Until([&] { return doctor->IsCurrentAction<ActionHeal>(); });
}

TEST_F(OrdersTest, ASwimmerWhoWasHalfPulledInIsFetchedAfterAll) {
  GameDriver::StartOperation("202_E");
  const auto boat = Call("R_CAR_RB", SQUAD_RB);
  const auto swimmer = FindNearestTarget(boat, CMD_LOAD_PASSENGER_IN_BOAT, boat->GetPosition());
  Player::Order(boat, CMD_LOAD_PASSENGER_IN_BOAT, swimmer);
  GameDriver::Until([&] { return boat->IsCurrentAction<ActionLoadPassengerInBoat>(); });
  WaitForHalfOfItsWork(boat);
  GameDriver::Step(60);
  boat->ClearActions();
  Player::Order(boat, CMD_LOAD_PASSENGER_IN_BOAT, swimmer);
  GameDriver::Until([&] { return As<Human>(swimmer)->GetTransporter() == boat; });
}

TEST_F(OrdersTest, TheInfoPageOfACrewMemberPausesTheOperationUntilItIsClosed) {
  GameDriver::StartOperation("002_E");
  Player::Order(Call("R_CAR_NA", SQUAD_DOCTOR), CMD_OPENINFOSCREEN);
  GameDriver::Settle();
  GameDriver::Picture("unit-info");
  EXPECT_EQ(Time::GetScale(), 0);

  Ui::Tap("Close");
  GameDriver::Until([] { return Time::GetScale() == 1; }, 60);
  EXPECT_EQ(Player::Play(), OperationResult::MR_SUCCESS);
}

TEST_F(OrdersTest, ThePlaneIsCalledByItsButtonAndMustReloadAfterwards) {
  GameDriver::StartOperation("141_E");
  const auto plane = Call("F_CAR_LF", SQUAD_LF);
  GameDriver::Until([&] { return GetCommand(CMD_CALLPLANE)->CheckActive(plane); });
  const auto fire = FindNearestTarget(plane, CMD_CALLPLANE, {6, 0, -13});  // amid the trees
  Player::Order(plane, CMD_CALLPLANE, fire);
  EXPECT_TRUE(plane->HasAction<ActionAirplane>());
  EXPECT_FALSE(GetCommand(CMD_CALLPLANE)->CheckActive(plane));
  const int burning = VantorEnviroment::Current().GetNumberOfBurningObject();
  GameDriver::Until([&] { return !fire->IsBurning(); }, 9 * 30);
  GameDriver::Step(20);
  GameDriver::Picture("plane-drops");
  GameDriver::Step(2 * 30);
  EXPECT_LT(VantorEnviroment::Current().GetNumberOfBurningObject(), burning - 1) << "its neighbours get wet as well";
}

TEST_F(OrdersTest, TheCameraLeadsToTheTargetsOfAnOrderUnlessOneIsSeen) {
  GameDriver::StartOperation("141_E");
  const auto plane = Call("F_CAR_LF", SQUAD_LF);
  GameDriver::Until([&] { return GetCommand(CMD_CALLPLANE)->CheckActive(plane); });
  const auto isSeen = [](const auto& target) {
    const auto area = ui::ScreenPlan::Locate(target->GetPosition());
    return area && ui::ScreenPlan::Get().IsFree(*area);
  };
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  mover->SetPosition(mover->GetCurrentPosition() + glm::vec3(-60, 0, 60));
  ASSERT_TRUE(std::ranges::none_of(VantorEnviroment::Current().GetBurningObjects(), isSeen));
  Player::PressPlaneButton();
  GameDriver::Step(45);
  EXPECT_TRUE(std::ranges::any_of(PendingOrder::Current().GetTargets(), isSeen));

  const auto place = mover->GetTargetPosition();
  Player::PressPlaneButton();
  EXPECT_LT(glm::distance(mover->GetTargetPosition(), place), .5f);
}

// Selects a unit so low on the screen that its ring menu moves the view.
static void ExpectViewToStay(const OperationPlayer::Unit& unit, CommandType order) {
  const auto camera = Camera::GetMain();
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  const auto ray = camera->RayThrough({300, 600});
  mover->SetPosition(mover->GetCurrentPosition() + unit->GetPosition() - ray.Origin + ray.Direction * (ray.Origin.y / ray.Direction.y));
  GameDriver::Step();
  const auto place = mover->GetCurrentPosition();
  ASSERT_TRUE(OperationPlayer::Select(unit));
  ASSERT_GT(glm::distance(mover->GetCurrentPosition(), place), 1);
  const auto target = unit->GetPosition();
  const auto aim = *camera->ToScreen(target);
  ASSERT_TRUE(OperationPlayer::Choose(order));
  GameDriver::Step(30);
  EXPECT_LT(glm::distance(*camera->ToScreen(target), aim), 1);
}

TEST_F(OrdersTest, TheViewStaysWhereAFingerAimsOnceAnOrderIsChosen) {
  GameDriver::StartOperation("002_E");
  ExpectViewToStay(Call("R_CAR_NA", SQUAD_DOCTOR), CMD_HEAL_PERSON);
}

TEST_F(OrdersTest, TheViewStaysWhileAFirefighterFetchesATool) {
  GameDriver::StartOperation("005_E");
  ExpectViewToStay(Call("F_CAR_RW", SQUAD_FIREFIGHTER), CMD_EQUIP_HOSE);
}

TEST_F(OrdersTest, TheViewMovesOnlyIfNoTargetIsSeenAndNoFartherThanItMust) {
  GameDriver::StartOperation("002_E");
  const std::array patients{Player::Find("Injured_01"), Player::Find("Injured_02")};
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  const auto locate = [](const auto& patient) { return ui::ScreenPlan::Locate(patient->GetPosition())->Centre(); };
  const auto isCovered = [&](const auto& patient) { return !ui::ScreenPlan::Get().IsFree(Rect::Around(locate(patient), {0, 0})); };
  struct Case {
    glm::vec2 UnderAControl;
    bool IsOtherSeen;
    float MostMovement;
  };
  for (const auto& [underAControl, isOtherSeen, mostMovement] :
       {Case{{1050, 170}, false, 200}, Case{{1100, 150}, false, 200}, Case{{490, 650}, true, 1}}) {
    mover->SetPosition(camera::CameraUtils::GetCameraPositionToShow(*mover, patients[0]->GetPosition(), underAControl));
    GameDriver::Step();
    ASSERT_TRUE(isCovered(patients[0]));
    ASSERT_NE(isCovered(patients[1]), isOtherSeen);
    const auto before = locate(patients[0]);
    Ui::Tap("RescueHelicopter");
    GameDriver::Step(60);
    EXPECT_FALSE(std::ranges::all_of(patients, isCovered));
    EXPECT_LT(glm::distance(locate(patients[0]), before), mostMovement);
    Ui::Tap("RescueHelicopter");
  }
}

TEST_F(OrdersTest, TheCameraLeadsTowardsTheFirstUnitThatParksOutOfView) {
  GameDriver::StartOperation("001_E");
  ASSERT_TRUE(Player::CallIn("F_CAR_RW"));
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  mover->SetPosition(mover->GetCurrentPosition() + glm::vec3(-60, 0, 60));
  const auto place = mover->GetCurrentPosition();
  Player::WaitForIdle(SQUAD_FIREFIGHTER);
  GameDriver::Picture("first-unit");
  EXPECT_GT(glm::distance(mover->GetTargetPosition(), place), 5);
}

TEST_F(OrdersTest, TheFirstUnitLeavesThePatientsInView) {
  GameDriver::StartOperation("009_E");
  const auto isSeen = [](const auto& patient) {
    const auto area = ui::ScreenPlan::Locate(patient->GetPosition());
    return area && ui::ScreenPlan::Get().IsFree(*area);
  };
  auto patients = VantorEnviroment::Current().GetInjuredPersons();
  std::erase_if(patients, [&](const auto& patient) { return !isSeen(patient); });
  ASSERT_GE(patients.size(), 3u);
  ASSERT_TRUE(Player::CallIn("R_CAR_NA"));
  Player::WaitForIdle(SQUAD_DOCTOR);
  GameDriver::Step(60);
  for (const auto& patient : patients) EXPECT_TRUE(isSeen(patient)) << patient->Name;
}

TEST_F(OrdersTest, BothSpecialHelicoptersAreCalledByTheirButtons) {
  GameDriver::StartOperation("141_E");
  const auto tree = Player::Find("Tree_03");
  const Ref<Human> patient = As<Human>(Player::Find("Injured_01"));

  Ui::Tap("FireHelicopter");
  ASSERT_TRUE(Player::Tap(tree));
  GameDriver::Until([&] { return !tree->IsBurning(); }, 20 * 30);
  GameDriver::Picture("fire-helicopter");

  Ui::Tap("RescueHelicopter");
  ASSERT_TRUE(Player::Tap(patient.Lock()));
  GameDriver::Until([&] { return bool(patient->GetTransporter()); }, 20 * 30);
  GameDriver::Picture("rescue-helicopter");
  GameDriver::Until([&] { return !patient; }, 20 * 30);
}

TEST_F(OrdersTest, AnOfficerWhoRetreatsLeavesHisColleaguesClaimAlone) {
  GameDriver::StartOperation("187_E");
  const auto marksman = Call("P_CAR_SEK", SQUAD_SEK);
  const auto terrorist = As<Human>(Player::Find("Terrorist_01"));
  terrorist->StunPerson(60);
  Player::Order(marksman, CMD_SHOOT_PERSON, terrorist);
  GameDriver::Step(30);
  Player::Order(Player::WaitForIdle(SQUAD_SEK), CMD_ARREST_PERSON, terrorist);
  Player::Order(marksman, CMD_RETREAT);
  EXPECT_FALSE(GetCommand(CMD_ARREST_PERSON)->CheckActive(marksman));
}

TEST_F(OrdersTest, AWreckIsWinchedOntoTheBedAndLeavesInItsOwnColours) {
  GameDriver::StartOperation("164Mini04_M01");
  const auto truck = As<TD_TT>(Call("T_CAR_AW", SQUAD_TOWCAR));
  const Ref<VantorGameObject> wreck = FindNearestTarget(truck, CMD_TOWCAR, truck->GetPosition());
  const auto look = wreck->Get<Model>()->GetModelName();
  Player::Order(truck, CMD_TOWCAR, wreck);

  glm::vec3 lastPlace;
  GameDriver::Until([&] {
    if (wreck) lastPlace = wreck->GetPosition();
    return truck->IsLoaded();
  });
  EXPECT_LT(glm::distance(lastPlace, truck->CargoLoaded->GetPosition()), .1f);
  EXPECT_EQ(truck->CargoLoaded->Get<Model>()->GetModelName(), look);
}

TEST_F(OrdersTest, ASwimmerWhomTheBoatLeavesIsInDangerAgainAndCanStillBeSaved) {
  GameDriver::StartOperation("202_E");
  const auto boat = Call("R_CAR_RB", SQUAD_RB);
  const auto swimmer = As<Human>(Player::Find("Swimmer_01"));
  Player::Order(boat, CMD_LOAD_PASSENGER_IN_BOAT, swimmer);
  WaitForHalfOfItsWork(boat);
  EXPECT_TRUE(swimmer->GetHealthComponent()->Invulnerable);

  Player::Order(boat, CMD_RETREAT);
  EXPECT_FALSE(swimmer->GetHealthComponent()->Invulnerable);
  EXPECT_EQ(Player::Play(), OperationResult::MR_SUCCESS);
}

}  // namespace vantor::test
