#include "engine/Input/Recognizers.h"
#include "game/Camera/GestureMovers.h"
#include "game/Camera/PinchValueFollowers.h"
#include "game/Camera/TiltBehaviours.h"
#include "tests/Support/Ui.h"
#include "tests/game/Camera/CameraTest.h"

namespace vantor::camera {

using test::Ui;

struct CameraMoversTest : CameraTest {
  void SetUp() override {
    CameraTest::SetUp();
    object->SetActive(false);  // until all is set
    object->SetEulerAngles({50, 90, 0});
    mover->EaseFactor = 100;
  }
  void Start() {
    object->SetActive(true);
    Ui::Step();
    start = mover->GetCurrentPosition();
  }
  // Two fingers, whose gap grows by this many pixels.
  void Pinch(float growth) {
    Ui::Touch(TouchPhase::Began, {600, 300}, 1);
    Ui::Touch(TouchPhase::Began, {1000, 300}, 2);
    for (int step = 1; step <= 4; ++step) Ui::Touch(TouchPhase::Moved, {1000 + growth * step / 4, 300}, 2);
    Ui::Touch(TouchPhase::Ended, {1000 + growth, 300}, 2);
    Ui::Touch(TouchPhase::Ended, {600, 300}, 1);
    Ui::Step(1);
  }
  void ExpectMoved(glm::vec3 movement) {
    const auto moved = mover->GetCurrentPosition() - start;
    for (int i = 0; i < 3; ++i) EXPECT_NEAR(moved[i], movement[i], .01f) << "xyz"[i];
  }
  glm::vec3 start{0};
};

TEST_F(CameraMoversTest, AFlatMapFollowsTheFinger) {
  object->Add<DragRecognizer>();
  const auto drag = object->Add<MoveOnDrag2DBehaviour>();
  drag->Target = mover;
  drag->MovementSpeed = .1f;
  Start();
  Ui::Drag(glm::vec2(600, 300), {700, 340});
  ExpectMoved({-10, 4, 0});
  drag->SetEnabled(false);
  Ui::Drag(glm::vec2(600, 300), {700, 340});
  ExpectMoved({-10, 4, 0});
}

TEST_F(CameraMoversTest, ASwipeThrowsTheCameraAlongItsHeadingIntoTheSoftBox) {
  object->Add<SwipeRecognizer>();
  const auto swipe = object->Add<MoveOnSwipeBehaviour>();
  swipe->Target = mover;
  mover->SoftBounds = MakeBox({0, 50, 0}, {40, 100, 100});
  Start();
  Ui::Drag(glm::vec2(600, 500), {600, 100});
  Ui::Step(1);
  ExpectMoved({20, 0, 0});  // it looks along x, and the box ends there
}

TEST_F(CameraMoversTest, ASlantedZoomStopsAtTheHighestPoint) {
  object->Add<PinchRecognizer>();
  const auto zoom = object->Add<MoveOnPinchBehaviour>();
  zoom->MovementAxis = {0, 1, -1};
  zoom->MovementSpeed = .1f;
  zoom->Target = mover;
  mover->HardBounds = MakeBox({0, 50, 0}, {200, 24, 200});
  Start();
  for (int i = 0; i < 3; ++i) Pinch(200);
  ExpectMoved({-12, 12, 0});  // it looks along x, so it draws back along x as far as it rises
}

TEST_F(CameraMoversTest, QuickTurnsOfTheWheelAddUpUnlessTheCameraRests) {
  mover->EaseFactor = 5;
  object->Add<PinchRecognizer>();
  const auto zoom = object->Add<MoveOnPinchBehaviour>();
  zoom->MovementSpeed = .1f;
  zoom->Target = mover;
  Start();
  for (const bool rests : {false, true}) {
    mover->SetEnabled(!rests);
    for (int i = 0; i < 3; ++i) {
      Input::Feed({.Wheel = 1});
      Ui::Step();
    }
    mover->SetEnabled(true);
    for (int i = 0; i < 90; ++i) Ui::Step();
    ExpectMoved({0, 18, 0});
  }
}

TEST_F(CameraMoversTest, APinchTiltsUpToItsLimitAndLiftsTheCameraAsFar) {
  object->Add<PinchRecognizer>();
  const auto tilt = object->Add<RotateOnPinchBehaviour>();
  tilt->MinimumAngle = 30;
  tilt->MaximumAngle = 70;
  tilt->Target = object;
  const auto lift = object->Add<MoveOnRotateBehaviour>();
  lift->MaximumHeight = 80;
  lift->ForwardMovementFactor = .5f;
  lift->Source = tilt;
  lift->Target = mover;
  lift->EaseMovement = false;
  Start();
  for (int i = 0; i < 2; ++i) {
    Pinch(100);
    EXPECT_NEAR(object->GetEulerAngles().x, 70, .01f);
    ExpectMoved({-20, 40, 0});
  }
}

TEST_F(CameraMoversTest, APinchedValueZoomsMovesAndTurnsWithinItsLimits) {
  object->Add<PinchRecognizer>();
  const auto value = object->Add<ChangeValueOnPinch>();
  value->MaximumValue = 200;
  const auto zoom = object->Add<ZoomOnValueChangeBehaviour>();
  zoom->MinimumFieldOfView = 20;
  zoom->MaximumFieldOfView = 60;
  zoom->Target = object->Add<EasedZoomBehaviour>();
  zoom->Target->EaseFactor = 100;
  const auto move = object->Add<MoveOnValueChangeBehaviour>();
  move->MaximumOffset = {0, -10, 20};
  move->Target = mover;
  move->EaseMovement = false;
  const auto turn = object->Add<RotateOnValueChangeBehaviour>();
  turn->MinimumAngle = 60;
  turn->MaximumAngle = 40;
  turn->Target = object;
  zoom->ValueProvider = move->ValueProvider = turn->ValueProvider = value;
  Start();

  const auto expect = [&](float fieldOfView, float angle, glm::vec3 movement) {
    EXPECT_NEAR(zoom->Target->GetCurrentFieldOfView(), fieldOfView, .01f);
    EXPECT_NEAR(object->GetEulerAngles().x, angle, .01f);
    ExpectMoved(movement);
  };
  expect(60, 60, {});
  Pinch(100);
  expect(40, 50, {10, -5, 0});
  Pinch(250);
  expect(20, 40, {20, -10, 0});
  value->CurrentValue = 0;  // as a cutscene does it
  Ui::Step();
  expect(60, 60, {});
}

}  // namespace vantor::camera
