#include "engine/Graphics/Camera.h"
#include "engine/Input/Input.h"
#include "tests/Support/GameDriver.h"

namespace vantor::test {

TEST(GameDriverTest, TapsPlacesAndReadsScreens) {
  GameDriver::Start();
  GameDriver::ReachHq();

  const auto middle = Camera::GetMain()->RayThrough({640, 360});
  const auto place = middle.At(*Plane().Meet(middle)) + glm::vec3(3, 0, 2);
  GameDriver::TapGround(place);
  const auto ray = Camera::GetMain()->RayThrough(Input::GetFrame().Touches.back().Position);
  EXPECT_LT(glm::distance(ray.At(*Plane().Meet(ray)), place), .1f);
  EXPECT_THROW(GameDriver::TapGround({0, 0, -1000}), InvalidOperationError);

  EXPECT_TRUE(GameDriver::Read("Player.Level").Is<int>());
  EXPECT_THROW(GameDriver::Read("Player.Nonsense"), KeyNotFoundError);
}

}  // namespace vantor::test
