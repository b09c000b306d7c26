/*
 * Checks the walkable mesh by itself: the nearest free point, paths, and the holes that obstacles
 * cut. Ground and At build the input, and the fixture's mesh has a meadow, a road, an island and a
 * house. Obstacles are added or removed first and take effect with Update, which is why the tests
 * call it before they ask.
 */
#include "engine/Navigation/WalkableMesh.h"

namespace vantor::engine {
namespace {

using ::testing::Each;
using ::testing::FloatNear;
using ::testing::IsEmpty;

// A rectangle around a centre, at any slope along x.
std::vector<glm::vec3> Ground(glm::vec3 centre, float width, float depth, float rise = 0) {
  // The rise is spread around the centre: with rise 4 one edge lies 2 below it and the other 2
  // above.
  glm::vec3 x(width / 2, rise / 2, 0), z(0, 0, depth / 2);
  return {centre - x - z, centre - x + z, centre + x + z, centre - x - z, centre + x + z, centre + x - z};
}

Placement At(glm::vec3 position, float yaw = 0) { return {position, glm::angleAxis(glm::radians(yaw), glm::vec3(0, 1, 0))}; }

class WalkableMeshTest : public ::testing::Test {
 protected:
  WalkableMeshTest() {
    // The house covers x from -5 to 5 and z from -3 to 3. Walkers keep 0.5 away, which gives the
    // 3.5 expected below.
    mesh.AddObstacle({At({0, 2, 0}), {10, 4, 6}});
    mesh.Update();
  }
  // A meadow (area 0) with a house in the middle, a road (area 1) along its edge and an island that nobody reaches.
  WalkableMesh mesh{{{Ground({0, 0, 0}, 60, 40)}, {Ground({0, 0, 15}, 60, 10), 1}, {Ground({100, 0, 0}, 10, 10)}}};
};

TEST_F(WalkableMeshTest, NearestPointsLieOnFreeGroundOfTheAskedAreas) {
  // Areas has one bit per area: 1 is the meadow, 2 the road. The road wins where both overlap, so
  // from z = 15 the nearest meadow is at z = 10. From x = 35 a reach of 5 finds nothing, because
  // free ground ends a little before the edge at 30.
  struct {
    glm::vec3 Point;
    float Reach;
    uint32_t Areas;
    std::optional<glm::vec3> Nearest;
  } cases[] = {
      {{-20, 0, 3}, 5, AllAreas, {{-20, 0, 3}}},   {{-20, 3, 3}, 5, AllAreas, {{-20, 0, 3}}},
      {{1, 0, 2.5f}, 5, AllAreas, {{1, 0, 3.5f}}},  // out of the house, a walker's radius from its wall
      {{35, 0, 0}, 5, AllAreas, std::nullopt},     {{35, 0, 0}, 100, AllAreas, {{29.25f, 0, 0}}},
      {{-20, 0, 15}, 20, 1, {{-20, 0, 10}}},       {{-20, 0, 0}, 20, 2, {{-20, 0, 10}}},
  };
  for (auto& c : cases) {
    SCOPED_TRACE(::testing::PrintToString(std::array{c.Point.x, c.Point.y, c.Point.z}));
    auto found = mesh.FindNearestPoint(c.Point, c.Reach, c.Areas);
    ASSERT_EQ(found.has_value(), c.Nearest.has_value());
    // If neither has a point, both become zero and the distance is 0.
    EXPECT_NEAR(glm::distance(found.value_or(glm::vec3(0)), c.Nearest.value_or(glm::vec3(0))), 0, 0.3);
  }
}

TEST_F(WalkableMeshTest, PathsLeadAroundHousesAndAsFarAsTheyCan) {
  auto around = mesh.FindPath({-10, 0, 0.2f}, {10, 0, 0.2f});
  EXPECT_FALSE(around.IsPartial);
  // Past the corners at (5.5, 3.5) it is 5.6 + 11 + 5.6, about 22.
  EXPECT_NEAR(around.Length(), 22, 1);

  auto toTheHouse = mesh.FindPath({-20, 0, 0}, {-1, 0, 0});
  EXPECT_FALSE(toTheHouse.IsPartial);
  // Both long walls are equally near, so either side will do. A goal moved out of the house does
  // not make the path partial.
  EXPECT_NEAR(std::abs(toTheHouse.Corners.back().z), 3.5f, 0.3f);

  auto towardsTheIsland = mesh.FindPath({0, 0, -10}, {100, 0, 0});
  EXPECT_TRUE(towardsTheIsland.IsPartial);
  EXPECT_NEAR(towardsTheIsland.Corners.back().x, 29.25f, 0.3f);

  EXPECT_THAT(mesh.FindPath({0, 0, 0}, {0, 0, 900}).Corners, IsEmpty());
}

TEST_F(WalkableMeshTest, ObstaclesCutTurnedHolesWhileTheyAreThere) {
  // The direction of the beam's long side after a turn by 0.5 radians.
  glm::vec3 along(std::sin(0.5f), 0, std::cos(0.5f)), centre(-20, 0, 0);
  auto isFree = [&](glm::vec3 point) { return mesh.FindNearestPoint(point, 0.2f).has_value(); };
  auto beam = mesh.AddObstacle({At({-20, 0.5f, 0}, glm::degrees(0.5f)), {0.5f, 1, 8}});
  mesh.Update();
  for (float i : {-3.f, 0.f, 3.f}) EXPECT_FALSE(isFree(centre + along * i));
  // The same point mirrored in x. It would be blocked if the hole were turned the wrong way.
  EXPECT_TRUE(isFree(centre + along * glm::vec3(-3, 0, 3)));
  // Straight across it would be 6; the rest is the way around the beam's end.
  EXPECT_GT(mesh.FindPath({-23, 0, 0}, {-17, 0, 0}).Length(), 8);

  mesh.RemoveObstacle(beam);
  mesh.Update();
  EXPECT_TRUE(isFree(centre));
}

TEST(WalkableGroundTest, GentleSlopesAreWalkedAtTheirHeightAndSteepOnesNot) {
  // The middle piece climbs 4 over 10, about 22 degrees, and is walkable. The last climbs 20 over
  // 10, about 63 degrees, so the path must end before x = 15.
  WalkableMesh mesh({{Ground({0, 1, 0}, 10, 10)}, {Ground({10, 3, 0}, 10, 10, 4)}, {Ground({20, 10, 0}, 10, 10, 20)}});
  EXPECT_NEAR(mesh.FindNearestPoint({0, 0, 0}, 5)->y, 1, 0.01);
  EXPECT_NEAR(mesh.FindNearestPoint({10, 3, 0}, 5)->y, 3, 0.01);
  EXPECT_LT(mesh.FindPath({0, 1, 0}, {20, 10, 0}).Corners.back().x, 15);
}

}  // namespace
}  // namespace vantor::engine
