#include "game/Camera/CameraControlBehaviour.h"
#include "tests/game/Camera/CameraTest.h"

namespace vantor::camera {

struct CameraControlTest : CameraTest {
  void SetUp() override {
    CameraTest::SetUp();
    mover->HardBounds = MakeBox({0, 50, 0}, {100, 60, 100});
    object->Add<CameraControlBehaviour>()->Target = mover;
    World::Step(0);
  }
  void Touch(TouchPhase phase, glm::vec2 position, float seconds) {
    RawInput input;
    input.Touches.push_back({1, phase, position});
    Input::Feed(input);
    World::Step(seconds);
  }
  glm::vec3 GroundUnder(glm::vec2 position) {
    const auto ray = Camera::GetMain()->RayThrough(position);
    return ray.Origin + ray.Direction * (-ray.Origin.y / ray.Direction.y);
  }
};

TEST_F(CameraControlTest, ADragKeepsTheGroundUnderTheFinger) {
  Touch(TouchPhase::Began, {600, 300}, .03f);
  const auto before = GroundUnder({600, 300});
  Touch(TouchPhase::Moved, {640, 340}, .03f);
  EXPECT_LT(glm::distance(GroundUnder({640, 340}), before), .05f);

  const auto place = mover->GetCurrentPosition();
  mover->SetEnabled(false);
  Touch(TouchPhase::Moved, {400, 340}, .03f);
  mover->SetEnabled(true);
  Touch(TouchPhase::Moved, {400, 340}, .03f);
  EXPECT_EQ(mover->GetCurrentPosition(), place) << "it does not make up for what it missed";
  Touch(TouchPhase::Ended, {400, 340}, .03f);
}

TEST_F(CameraControlTest, ATouchStopsTheCamera) {
  mover->EaseToPosition({40, 50, 40});
  World::Step(.03f);
  Touch(TouchPhase::Began, {600, 300}, .03f);
  const auto place = mover->GetCurrentPosition();
  World::Step(.1f);
  EXPECT_EQ(mover->GetCurrentPosition(), place);
  Touch(TouchPhase::Ended, {600, 300}, .03f);
}

TEST_F(CameraControlTest, ADelayedMovementIsDroppedIfAFingerIsDownByThen) {
  for (const bool isTouched : {true, false}) {
    mover->SetPosition({0, 50, 0});
    mover->EaseToPositionWithDelay({40, 50, 40}, .1f);
    if (isTouched) Touch(TouchPhase::Began, {600, 300}, .03f);
    for (int frame = 0; frame < 10; ++frame) World::Step(.03f);
    EXPECT_EQ(mover->GetCurrentPosition() == glm::vec3(0, 50, 0), isTouched);
    if (isTouched) Touch(TouchPhase::Ended, {600, 300}, .03f);
  }
}

TEST_F(CameraControlTest, ReleaseThrowsTheCameraOnWithinItsBounds) {
  for (const float frame : {1 / 30.f, 1 / 120.f}) {
    mover->SetPosition({0, 50, -30});
    Touch(TouchPhase::Began, {900, 300}, frame);
    glm::vec2 finger{900, 300};
    for (float time = 0; time < .2f; time += frame) Touch(TouchPhase::Moved, finger -= glm::vec2(600 * frame, 0), frame);
    const auto released = mover->GetCurrentPosition();
    Touch(TouchPhase::Ended, finger, frame);
    for (float time = 0; time < 6; time += frame) World::Step(frame);
    // 600 pixels per second, 0.015 units for each: the same way at any frame rate.
    EXPECT_NEAR(glm::distance(mover->GetCurrentPosition(), released), 9, 1.5f) << frame;
  }
  mover->SetPosition({400, 500, 0});
  EXPECT_EQ(mover->GetCurrentPosition(), glm::vec3(50, 80, 0));
  mover->Static = true;
  mover->SetPosition({0, 50, 0});
  EXPECT_EQ(mover->GetCurrentPosition(), glm::vec3(50, 80, 0));
}

}  // namespace vantor::camera
