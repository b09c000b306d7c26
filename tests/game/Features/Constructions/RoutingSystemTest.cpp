#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Systems/RoutingSystem.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "tests/Support/GameDriver.h"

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

TEST(RoutingSystemTest, ADepotWorksAsLongAsAStreetLeadsToTheMapExit) {
  GameDriver::Start();
  GameDriver::ReachHq();
  const auto& map = *shell::GameContextBehaviour::Instance->GetGameRootContext()->Map;
  const auto& events = shell::GameBehaviour::Instance->GetGame()->EventManager;
  const auto find = [&](const std::string& typeId, Vector2I position) {
    for (const auto& construction : map.Constructions)
      if (construction->TypeId.Get() == typeId && construction->Position.Get() == position) return construction;
    throw KeyNotFoundError(typeId);
  };
  const auto depot = find("B_DEPOT_F_CAR_RW", {165, 107});
  EXPECT_FALSE(depot->NotConnectedToExit);

  auto removed = New<demolishing::DemolishData>();
  removed->EntityId = find("D_STREET_01", {181, 113})->EntityId;
  events->QueueEvent(demolishing::DemolishEvent::Demolished, removed);
  GameDriver::Step(2);
  EXPECT_TRUE(depot->NotConnectedToExit);
  EXPECT_TRUE(depot->ConnectedToStreet);
}

}  // namespace vantor::constructions
