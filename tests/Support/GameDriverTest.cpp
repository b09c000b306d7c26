#include <gtest/gtest-spi.h>

#include "engine/Graphics/Camera.h"
#include "engine/Input/Input.h"
#include "tests/Support/Story.h"

namespace vantor::test {

ENUM(ProbeEvent, Throw)

TEST(GameDriverTest, TapsPlacesAndReadsScreens) {
  GameDriver::Start();
  GameDriver::ReachHq();

  const auto middle = Camera::GetMain()->RayThrough({640, 360});
  const auto place = middle.At(*Plane().Intersect(middle)) + glm::vec3(3, 0, 2);
  GameDriver::TapGround(place);
  const auto ray = Camera::GetMain()->RayThrough(Input::GetFrame().Touches.back().Position);
  EXPECT_LT(glm::distance(ray.At(*Plane().Intersect(ray)), place), .1f);
  EXPECT_THROW(GameDriver::TapGround({0, 0, -1000}), InvalidOperationError);

  EXPECT_TRUE(GameDriver::Read("Player.Level").Is<int>());
  EXPECT_THROW(GameDriver::Read("Player.Nonsense"), KeyNotFoundError);
}

TEST(GameDriverTest, FailsAStoryOnAThrowingListenerAndAWarning) {
  struct Faulty : Object {
    void OnEvent() { throw InvalidOperationError("The listener is broken."); }
  };
  const auto faulty = New<Faulty>();
  Story::Enter();
  Story::Events()->RegisterListener({ProbeEvent::Throw, faulty.Get(), &Faulty::OnEvent});

  testing::TestPartResultArray failures;
  {
    const testing::ScopedFakeTestPartResultReporter collector(&failures);
    Story::Send(ProbeEvent::Throw);
  }
  ASSERT_GT(failures.size(), 0);
  EXPECT_THAT(failures.GetTestPartResult(0).message(), testing::HasSubstr("The listener is broken."));
  EXPECT_NONFATAL_FAILURE(Console::Warn("Something is odd."), "Something is odd.");
}

}  // namespace vantor::test
