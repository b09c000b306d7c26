#include "game/Features/Constructions/Bindings/GridPlacementBindings.h"
#include "game/Features/Constructions/Bindings/RemainingTimeBinding.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Constructions/Data/MapDump.h"
#include "game/Features/Constructions/Systems/StatueUpdateSystem.h"
#include "game/Features/Constructions/Systems/StreetConnections.h"
#include "game/Features/Constructions/Utils/DepotReward.h"
#include "game/Features/Selection/Input/SelectionCommand.h"
#include "tests/game/UI/Bindings/BindingScene.h"

namespace vantor::constructions {

TEST(ConstructionPlacesTest, TilesAndTheSceneLeadToEachOther) {
  const GridWorldConverter converter(1);
  EXPECT_EQ(converter.ToWorldPosition({0, 0}), glm::vec3(-382, 0, 298));
  EXPECT_EQ(converter.ToWorldPosition({10, 20}, 0, GridCellAnchor::Center), glm::vec3(-371.5f, 0, 278.5f));
  EXPECT_EQ(converter.ToGridPosition({-371.5f, 0, 278.5f}), Vector2I(10, 19));
  EXPECT_EQ(converter.ToGridPosition({-382.5f, 0, 298}), Vector2I(-1, 0));
  EXPECT_EQ(converter.ToGridOffset({2.5f, 0, 2.5f}), Vector2I(2, -3));
  EXPECT_EQ(GridWorldConverter(2).ToWorldOffset({3, 2}, 1), glm::vec3(-6, 2, 4));
  EXPECT_EQ(converter.Raycast({{-371.5f, 9, 278.5f}, {0, -1, 0}}), Vector2I(10, 19));
  EXPECT_FALSE(converter.Raycast({{0, 9, 0}, {0, 1, 0}}));
}

// Models lie left of the corner about which they turn: whichever way they face, they must come to lie on their tiles.
TEST(ConstructionPlacesTest, TurnedConstructionsLieOnTheirTiles) {
  const glm::vec3 farCorner(-6, 0, 4);  // of a model of 3 x 2 tiles
  const struct {
    GridRotation Rotation;
    glm::vec3 Size;
  } cases[]{{GridRotation::North, {6, 0, -4}},
            {GridRotation::East, {4, 0, -6}},
            {GridRotation::South, {6, 0, -4}},
            {GridRotation::West, {4, 0, -6}}};
  for (const auto& [rotation, size] : cases) {
    const auto turn = glm::angleAxis(glm::radians(90.f * static_cast<float>(rotation)), glm::vec3(0, 1, 0));
    const auto origin = GridRotationDisplacement::GetDisplacement(rotation, {3, 2});
    const auto opposite = origin + turn * farCorner;
    const auto left = glm::min(origin, opposite), right = glm::max(origin, opposite);
    EXPECT_LT(glm::distance(glm::vec3(left.x, 0, right.z), glm::vec3(0)), .001f) << ToName(rotation);
    EXPECT_LT(glm::distance(glm::vec3(right.x, 0, left.z), size), .001f) << ToName(rotation);
  }
}

TEST(ConstructionPlacesTest, DoorsLieInFrontOfTheBuilding) {
  const auto door = [](GridRotation rotation) { return StreetConnections::CalculateDoorPosition({3, 0}, rotation, 5, 3); };
  EXPECT_EQ(door(GridRotation::North), Vector2I(3, -1));
  EXPECT_EQ(door(GridRotation::East), Vector2I(4, 3));
  EXPECT_EQ(door(GridRotation::South), Vector2I(2, 4));
  EXPECT_EQ(door(GridRotation::West), Vector2I(-1, 2));
}

TEST(ConstructionPlacesTest, DepotsEarnUpToTheirBuffer) {
  upgrading::ConstructionCreditComponent credits;
  credits.CreditsPerHour = 100;
  credits.CreditsPerHourFactor = 1.5f;
  credits.CreditsBuffer = 200;
  credits.CreditsBufferFactor = 1.2f;
  building::AutoRewardComponent reward;
  EXPECT_EQ(DepotReward::GetCredits(credits, reward, 7200), 0);  // nobody knows since when
  reward.LastCollectTimestamp = 10000;
  EXPECT_FLOAT_EQ(DepotReward::GetCredits(credits, reward, 13600), 150);
  EXPECT_FLOAT_EQ(DepotReward::GetCredits(credits, reward, 17200), 240);
  EXPECT_EQ(DepotReward::GetCredits(credits, reward, 9000), 0);
}

TEST(ConstructionPlacesTest, SignsReadWell) {
  EXPECT_EQ(RemainingTimeBinding::ToClock(9), "0:09");
  EXPECT_EQ(RemainingTimeBinding::ToClock(7500), "2:05:00");
  EXPECT_EQ(StatueUpdateSystem::GetVisualization("D_STATUE_MEDIC_01", 3), "D_STATUE_MEDIC_03");
  EXPECT_EQ(StatueUpdateSystem::GetVisualization("D_BEER_TENT", 3), "D_BEER_TENT");
}

TEST(ConstructionPlacesTest, TheServerWritesTheMapInRows) {
  const MapDump map({"012", "320"});
  EXPECT_EQ(map.GetDimensions(), Vector2I(3, 2));
  EXPECT_EQ(map.GetTile({2, 1}), MapTileState::Dead);
  EXPECT_EQ(map.GetTile({0, 1}), MapTileState::Busy);
  EXPECT_THROW(MapDump({"012", "32"}), FormatError);
  EXPECT_THROW(MapDump({"01x"}), FormatError);
}

struct Crate : Context {
  Property<Vector2I> Position{Vector2I(10, 20)};
  Property<GridRotation> Rotation{GridRotation::East};
  int Taps = 0;
  void OnOpen() { ++Taps; }
  FIELDS(Crate, BASE(Context), Position, Rotation, OnOpen)
};

struct MapSceneTest : ui::test::BindingScene {};

TEST_F(MapSceneTest, ObjectsTakePlacesAndCommandsFromTheirContext) {
  const auto crate = New<Crate>();
  const auto place = MakeBound<GridPositionFormatter>("Position");
  const auto rotation = MakeBound<GridRotationFormatter>("Rotation");
  const auto command = MakeBound<selection::SelectionCommand>("OnOpen");
  const auto tapped = MakeBound<selection::OnTapBinding>("OnOpen");
  screen->GetOrAdd<ContextHolder>()->SetContext(crate);
  World::Step(.1f);
  EXPECT_EQ(place->Value.Get().As<glm::vec3>(), GridWorldConverter().ToWorldPosition({10, 20}, 0, GridCellAnchor::Center));
  EXPECT_LT(glm::distance(rotation->Value.Get().As<glm::quat>() * glm::vec3(0, 0, 1), glm::vec3(1, 0, 0)), .001f);
  command->OnSelect();
  tapped->GetObject().Send("OnTap");
  EXPECT_EQ(crate->Taps, 2);
}

}  // namespace vantor::constructions
