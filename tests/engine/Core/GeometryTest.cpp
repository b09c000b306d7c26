/*
 * Checks rays against planes and points against boxes with numbers that can be followed by hand,
 * mostly at the edge between hit and miss.
 */
#include "engine/Core/Geometry.h"

namespace vantor::engine {
namespace {

TEST(PlaneTest, ARayMeetsOnlyThePlaneInFrontOfIt) {
  Plane ground = Plane::Through({7, 2, 7}, {0, 1, 0});
  glm::vec3 down = glm::normalize(glm::vec3(1, -1, 0));
  // The ray starts 3 above the plane at height 2 and falls at 45 degrees, so it travels 3 *
  // sqrt(2).
  EXPECT_NEAR(*ground.Intersect({{0, 5, 0}, down}), 3 * std::sqrt(2.f), 0.0001);
  EXPECT_FALSE(ground.Intersect({{0, 5, 0}, -down}));
  EXPECT_FALSE(ground.Intersect({{0, 5, 0}, {1, 0, 0}}));
  EXPECT_EQ(ground.DistanceTo({0, -1, 0}), -3);
}

TEST(BoundsTest, FacesBelongToTheBox) {
  // Given as centre and size, the box runs from (-1, 0, -2) to (1, 2, 2).
  auto box = Bounds::Around({0, 1, 0}, {2, 2, 4});
  EXPECT_TRUE(box.Contains({1, 2, 2}));
  EXPECT_FALSE(box.Contains({1, 2, 2.01f}));
  EXPECT_TRUE(box.Overlaps(Bounds::Around({2, 1, 0}, {2, 2, 2})));
  EXPECT_FALSE(box.Overlaps(Bounds::Around({2.1f, 1, 0}, {2, 2, 2})));
  // Each axis is clamped on its own: 5 becomes 1, 1.5 stays and -9 becomes -2.
  EXPECT_EQ(box.ClosestPoint({5, 1.5f, -9}), glm::vec3(1, 1.5f, -2));
  EXPECT_TRUE(Bounds().IsEmpty());
}

}  // namespace
}  // namespace vantor::engine
