#include "engine/Scene/World.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"
#include "game/Features/Constructions/Systems/RoutingSystem.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::constructions {

using test::GameDriver;

// Streets by rows: a letter is a piece, X one at the map's exit. Their ids count from 1.
static RoutingSystem::Streets Draw(const std::vector<std::string>& rows) {
  std::map<std::pair<int, int>, int> pieces;  // by row and column
  for (int y = 0; y < std::ssize(rows); ++y)
    for (int x = 0; x < std::ssize(rows[y]); ++x)
      if (rows[y][x] != ' ') pieces.emplace(std::pair(y, x), static_cast<int>(pieces.size()) + 1);
  const auto at = [&](int y, int x) {
    const auto found = pieces.find({y, x});
    return found == pieces.end() ? -1 : found->second;
  };
  RoutingSystem::Streets streets;
  for (const auto& [place, id] : pieces) {
    const auto [y, x] = place;
    auto street = New<Street>();
    street->EntityId = id;
    street->ListIndex = id - 1;
    street->streetComponent = New<StreetComponent>();
    street->streetComponent->N_StreetId = at(y - 1, x);
    street->streetComponent->S_StreetId = at(y + 1, x);
    street->streetComponent->W_StreetId = at(y, x - 1);
    street->streetComponent->O_StreetId = at(y, x + 1);
    street->streetComponent->IsEndPoint = rows[y][x] == 'X';
    streets.push_back(street);
  }
  return streets;
}

TEST(RoutingSystemTest, TheShortestWayLeadsToTheMapExit) {
  const struct {
    std::vector<std::string> Streets;
    int From;
    std::vector<int> Lane;  // from the exit back
  } cases[]{
      {{"ooX"}, 1, {2, 1, 0}},
      {{"X"}, 1, {0}},
      {{"ooo"}, 1, {}},
      {{"o oX"}, 1, {}},
      {{"ooo",   // 1 2 3
        "o o",   // 4   5
        "ooX"},  // 6 7 8
       1,
       {7, 6, 5, 3, 0}},  // to the south before the east
      {{"Xooo", "   o", "Xooo"}, 4, {0, 1, 2, 3}},
      {{"ooX"}, 99, {}},
  };
  for (const auto& [streets, from, lane] : cases) EXPECT_EQ(RoutingSystem::FindReversedLaneToExit(Draw(streets), from), lane) << streets[0];
}

struct RoutingStoryTest : test::PlacingFixture {};

TEST_F(RoutingStoryTest, ADepotWorksAsLongAsAStreetLeadsToTheMapExit) {
  const auto depot = Find("B_DEPOT_F_CAR_RW");
  EXPECT_FALSE(depot->NotConnectedToExit);

  auto removed = New<demolishing::DemolishData>();
  for (const auto& street : Map().Constructions)
    if (street->Position.Get() == Vector2I(181, 113)) removed->EntityId = street->EntityId;
  Send(demolishing::DemolishEvent::Demolished, removed);
  EXPECT_TRUE(depot->NotConnectedToExit);
  EXPECT_TRUE(depot->ConnectedToStreet);
}

TEST_F(RoutingStoryTest, VehiclesLeaveForAnAutomaticMission) {
  const auto& entities = Map().EntityManager;
  entities->GetComponent<units::UnitProviderComponent>(Find("B_DEPOT_F_CAR_RW")->EntityId)->UnitTypeId = "F_CAR_RW";
  auto team = New<locking::RescueTeamRequirement>();
  team->TypeId = "F_CAR_RW";
  team->Count = 2;
  const int mission = entities->CreateEntity();
  entities->AddComponent<locking::LockedByRescueTeamsComponent>(mission)->RequiredRescueTeams = {team};
  Send(automissions::AutoMissionEvent::AutoMissionStarted, mission);

  const Ref<AutoMissionRetractLogic> vehicle = World::Find<AutoMissionRetractLogic>();
  ASSERT_TRUE(vehicle);
  EXPECT_EQ(World::FindAll<AutoMissionRetractLogic>().size(), 2);
  EXPECT_TRUE(vehicle->GetObject().Get<realtimeoperations::Car>()->IsBlueLightActive());
  GameDriver::Step(40);
  GameDriver::Picture("departure");
  const glm::vec3 mapExit(-2, 0, 70);
  GameDriver::Until([&] { return glm::distance(vehicle->GetObject().GetPosition(), mapExit) < 3; }, 600);
  GameDriver::Until([] { return !World::Find<AutoMissionRetractLogic>(); }, 600);
}

}  // namespace vantor::constructions
