/*
 * Checks the way from world to screen, the way back as a ray, and the test for visible balls. The
 * cameras are plain values, so no scene is needed.
 */
#include <gtest/gtest.h>

#include "engine/Graphics/Projection.h"

namespace vantor::engine {
namespace {

// The camera is 10 above and 10 behind (3, 0, 0) and tilted down by 45 degrees, so that point lies
// in the middle of the picture, sqrt(200) away.
CameraView LookingDown() {
  return {.Position = {3, 10, -10}, .Rotation = glm::angleAxis(glm::radians(45.f), glm::vec3(1, 0, 0)), .FieldOfView = 60};
}

TEST(Projection, ShowsRightAndUpAndWhatIsAhead) {
  Projection projection(LookingDown(), {1280, 720});
  auto centre = projection.ToScreen({3, 0, 0});
  ASSERT_TRUE(centre);
  EXPECT_NEAR(centre->x, 640, .01f);
  EXPECT_NEAR(centre->y, 360, .01f);
  EXPECT_NEAR(centre->z, std::sqrt(200.f), .01f);
  EXPECT_GT(projection.ToScreen({4, 0, 0})->x, 640);
  EXPECT_LT(projection.ToScreen({3, 1, 0})->y, 360);
  EXPECT_LT(projection.ToScreen({3, 0, 1})->y, 360);
  // This point is behind the camera and has no place on the screen.
  EXPECT_FALSE(projection.ToScreen({3, 20, -20}));
}

TEST(Projection, RaysMeetThePointsTheyShow) {
  CameraView part = LookingDown();
  part.Viewport = {.5f, .25f, .5f, .5f};
  CameraView flat = LookingDown();
  flat.OrthographicHeight = 30;
  for (const CameraView& camera : {LookingDown(), part, flat}) {
    Projection projection(camera, {1600, 720});
    glm::vec3 point(-1, 2, 5);
    auto ray = projection.RayThrough(glm::vec2(*projection.ToScreen(point)));
    // The dot product is the distance along the ray as long as Direction has length 1.
    float distance = glm::dot(point - ray.Origin, ray.Direction);
    EXPECT_GT(distance, 0);
    EXPECT_LT(glm::distance(ray.Origin + ray.Direction * distance, point), .01f);
  }
}

TEST(Projection, SeesBallsThatReachIntoThePicture) {
  Projection projection({.FieldOfView = 90, .Near = 1, .Far = 100}, {720, 720});
  EXPECT_TRUE(projection.Sees({0, 0, 10}, 1));
  EXPECT_FALSE(projection.Sees({0, 0, -10}, 1));
  // At depth 10 the picture reaches to x = 10. The ball's centre is 4 / sqrt(2) = 2.8 from the
  // side plane, so radius 1 misses it and radius 4 crosses it.
  EXPECT_FALSE(projection.Sees({14, 0, 10}, 1));
  EXPECT_TRUE(projection.Sees({14, 0, 10}, 4));
  EXPECT_FALSE(projection.Sees({0, 0, 102}, 1));
}

}  // namespace
}  // namespace vantor::engine
