/*
 * Feeds touches through the input system and checks which gestures the listeners hear of, and in
 * which order. The recognizers sit on the scene object beside a Listener, whose handlers write to
 * one shared log. A test adds the recognizers it needs, plays touches through Ui and compares the
 * log with Take. Later tests put buttons, a sign or a solid house under the finger to see who gets
 * the touch.
 */
#include "engine/Graphics/Camera.h"
#include "engine/Input/Gestures.h"
#include "engine/Input/Input.h"
#include "engine/Input/Recognizers.h"
#include "engine/Physics/Physics.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Button.h"
#include "engine/Widgets/Widgets.h"
#include "engine/Widgets/WorldWidget.h"
#include "tests/Support/Ui.h"

namespace vantor::engine {

using ::testing::ElementsAre, test::Ui;

namespace {

// Shared by the listeners of all objects, so that the order between objects shows as well.
std::vector<std::string> heard;

// Receives the recognisers' messages.
struct Listener : Behaviour {
  float Zoom = 0;
  glm::vec2 Moved{0};
  void Hear(const std::string& what) { heard.push_back(GetName() + " " + what); }
  void OnTap() { Hear("tap"); }
  void OnLongPress() { Hear("long press"); }
  void OnSelect() { Hear("press"); }
  void OnRelease() { Hear("release"); }
  void OnSwipe(const Ptr<Gesture>& gesture) { Hear("swipe " + ToName(gesture->Direction)); }
  void OnDrag(const Ptr<Gesture>& gesture) {
    // Movement is summed up in every phase, but Updated is not logged: the number of updates
    // depends on the steps, not on the gesture.
    Moved += gesture->DeltaMove;
    if (gesture->Phase != GesturePhase::Updated) Hear("drag " + ToName(gesture->Phase));
  }
  void OnPinch(const Ptr<Gesture>& gesture) {
    Zoom += gesture->Delta;
    if (gesture->Phase != GesturePhase::Updated) Hear("pinch " + ToName(gesture->Phase));
  }
  FIELDS(Listener, BASE(Behaviour), OnTap, OnLongPress, OnSelect, OnRelease, OnSwipe, OnDrag, OnPinch)
};

}  // namespace

struct GesturesTest : ::testing::Test {
  Ptr<SceneObject> object;
  Ptr<Listener> listener;

  // World and log are emptied so that nothing from an earlier test in the same process counts.
  void SetUp() override {
    World::Clear();
    Widgets::Register();
    Input::Register();
    object = SceneObject::Create("scene");
    listener = object->Add<Listener>();
    heard.clear();
  }
  template <class... T>
  void Recognize() {
    (object->Add<T>(), ...);
  }
  // Leaves the log empty, so the next check sees just what happened since this one.
  std::vector<std::string> Take() { return std::exchange(heard, {}); }
};

TEST_F(GesturesTest, OneFinger) {
  Recognize<TapRecognizer, LongPressRecognizer, DragRecognizer, SwipeRecognizer>();
  Ui::Tap({300, 300});
  EXPECT_THAT(Take(), ElementsAre("scene tap"));

  // A finger held for a second gives a long press, and lifting it must not add a tap.
  Ui::Touch(TouchPhase::Began, {300, 300});
  Ui::Step(1);
  Ui::Touch(TouchPhase::Ended, {300, 300});
  EXPECT_THAT(Take(), ElementsAre("scene long press"));

  Ui::Drag({300, 300}, {500, 340}, 2);
  EXPECT_THAT(Take(), ElementsAre("scene drag Started", "scene drag Ended"));
  // The sum equals the whole way of the finger, so nothing is lost before the drag is recognised.
  EXPECT_EQ(listener->Moved, glm::vec2(200, 40));

  // The same kind of movement in a tenth of a second is also a swipe. Screen y grows downwards, so
  // (100, -100) points up and right.
  Ui::Drag({300, 300}, {400, 200}, .1f);
  EXPECT_THAT(Take(), ElementsAre("scene drag Started", "scene drag Ended", "scene swipe UpRight"));
}

TEST_F(GesturesTest, SeveralFingers) {
  Recognize<TapRecognizer, PressRecognizer, ReleaseRecognizer, DragRecognizer, PinchRecognizer>();
  Ui::Touch(TouchPhase::Began, {300, 300}, 1);
  Ui::Touch(TouchPhase::Began, {400, 300}, 2);
  // The second finger ends the press of the first while both are still down.
  EXPECT_THAT(Take(), ElementsAre("scene press", "scene release"));
  // The fingers' distance grows from 100 to 150 and then to 200, which makes the Zoom of 100.
  Ui::Touch(TouchPhase::Moved, {450, 300}, 2);
  Ui::Touch(TouchPhase::Moved, {250, 300}, 1);
  Ui::Touch(TouchPhase::Ended, {250, 300}, 1);
  Ui::Touch(TouchPhase::Ended, {450, 300}, 2);
  EXPECT_THAT(Take(), ElementsAre("scene pinch Started", "scene pinch Ended"));
  EXPECT_EQ(listener->Zoom, 100);
}

TEST_F(GesturesTest, FingersAreForgottenInTheBackground) {
  Recognize<TapRecognizer, DragRecognizer, PinchRecognizer>();
  Ui::Touch(TouchPhase::Began, {300, 300}, 1);
  // No Ended arrives for finger 1. If it were still remembered after the pause, finger 2 would not
  // count as a tap.
  Input::Feed({.Notices = {WindowNotice::Paused}});
  Ui::Step();
  Input::Feed({.Notices = {WindowNotice::Resumed}});
  Ui::Touch(TouchPhase::Began, {400, 300}, 2);
  Ui::Touch(TouchPhase::Ended, {400, 300}, 2);
  EXPECT_THAT(Take(), ElementsAre("scene tap"));
}

TEST_F(GesturesTest, WidgetsAndTheFilterComeFirst) {
  Recognize<TapRecognizer>();
  auto button = SceneObject::Create("button")->Add<Button>();
  button->Size = {100, 100};
  button->GetObject().Add<Listener>();
  Ui::Step();
  Ui::Tap({640, 360});
  // The button swallows the tap, and its own listener gets no gesture message either.
  EXPECT_THAT(Take(), ElementsAre());
  // Touches are let through left of x = 500, so the tap at 800 is dropped and the one at 400 is
  // heard.
  Input::SetFilter([](int64_t, glm::vec2 point) { return point.x < 500; });
  Ui::Tap({800, 360});
  Ui::Tap({400, 360});
  EXPECT_THAT(Take(), ElementsAre("scene tap"));
  // The filter is static and would otherwise apply to later tests too.
  Input::SetFilter(nullptr);
}

TEST_F(GesturesTest, SignsInTheSceneTakeOnlyTaps) {
  auto camera = SceneObject::Create("camera");
  camera->Tag = "MainCamera";
  camera->SetPosition({0, 0, -10});
  camera->Add<Camera>();
  Recognize<TapRecognizer, PinchRecognizer>();
  auto sign = SceneObject::Create("sign")->Add<WorldWidget>();
  sign->Size = {100, 100};
  SceneObject::Create("button", &sign->GetObject())->Add<Button>()->Stretch = {1, 1};
  Ui::Step();
  const glm::vec2 onSign(640, 360), beside(900, 360);
  Ui::Tap(onSign);
  EXPECT_THAT(Take(), ElementsAre());
  Ui::Touch(TouchPhase::Began, onSign, 1);
  Ui::Touch(TouchPhase::Began, beside, 2);
  // The distance starts at 260, becomes 310 with this move and 360 with the next. Just the last 50
  // count.
  Ui::Touch(TouchPhase::Moved, {590, 360}, 1);
  Ui::Touch(TouchPhase::Moved, {950, 360}, 2);
  Ui::Touch(TouchPhase::Ended, {590, 360}, 1);
  Ui::Touch(TouchPhase::Ended, {950, 360}, 2);
  EXPECT_THAT(Take(), ElementsAre("scene pinch Started", "scene pinch Ended"));
  EXPECT_EQ(listener->Zoom, 50) << "since the first finger has left the sign";
}

TEST_F(GesturesTest, TheObjectUnderTheFingerHearsOfIt) {
  // The house is found by its collider, so physics is needed besides the systems from SetUp.
  Physics::Register();
  auto camera = SceneObject::Create("camera");
  camera->Tag = "MainCamera";
  camera->SetPosition({0, 0, -10});
  camera->Add<Camera>();
  Recognize<TapRecognizer>();
  // The object that was hit now hears the tap after the recognizer's own object. The camera looks
  // at the house in the middle of the screen; the tap at (10, 10) misses it, so the scene alone
  // hears that one.
  object->Get<TapRecognizer>()->TellsSelection = true;
  auto house = SceneObject::Create("house");
  house->Add<BoxCollider>();
  house->Add<Listener>();
  Ui::Step();
  Ui::Tap({640, 360});
  Ui::Tap({10, 10});
  EXPECT_THAT(Take(), ElementsAre("scene tap", "house tap", "scene tap"));
}

}  // namespace vantor::engine
