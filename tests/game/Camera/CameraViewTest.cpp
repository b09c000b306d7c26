/*
 * Checks what the camera behaviours do with the view: following a placed building, limiting
 * movement over a map, fitting the angle to the screen, sizing a constraint box and capturing a
 * picture. The tests build on the shared camera and mover, set the fields of one behaviour and
 * then step the world or call it directly. Data from the game reaches the behaviours through
 * TestMap, whose properties they find by path.
 */
#include "engine/Binding/ContextHolder.h"
#include "engine/Graphics/Pictures.h"
#include "engine/Physics/Physics.h"
#include "engine/Widgets/Widgets.h"
#include "game/Camera/AdjustCameraBoundsBehaviour.h"
#include "game/Camera/CameraConstraints.h"
#include "game/Camera/EasedZoomBehaviour.h"
#include "game/Camera/FocusOnPositioning.h"
#include "game/Core/Vectors.h"
#include "tests/game/Camera/CameraTest.h"

namespace vantor::camera {

struct CameraViewTest : CameraTest {};

// The names listed in FIELDS are the ones that the behaviours' Path strings refer to, so a renamed
// property needs its path changed too.
struct TestMap : Context {
  Property<bool> Positioning;
  Property<Vector2I> Dimensions;
  FIELDS(TestMap, BASE(Context), Positioning, Dimensions)
};

TEST_F(CameraViewTest, WhatIsPlacedComesIntoViewAndStaysThere) {
  const auto focus = object->Add<EnsureObjectVisibilityBehaviour>();
  focus->Camera = mover;
  focus->CameraSpeed = 2;
  const auto map = New<TestMap>();
  const auto building = SceneObject::Create("building");
  building->SetPosition({120, 0, 60});
  building->Add<BoxCollider>()->Size = {6, 6, 6};
  building->Add<ContextHolder>()->SetContext(map);
  building->Add<FocusOnPositioning>()->Path = "Positioning";
  World::Step(.03f);
  const auto start = mover->GetCurrentPosition();
  // Positioning is still false, so the camera must not have moved.
  World::Step(.03f);
  EXPECT_EQ(mover->GetCurrentPosition(), start);

  map->Positioning = true;
  World::Step(.03f);
  // CameraSpeed is a distance per step here, not per second: one step of .03 seconds moves the
  // camera by 2 units.
  EXPECT_NEAR(glm::distance(mover->GetCurrentPosition(), start), 2, .01f);
  for (int i = 0; i < 100; ++i) World::Step(.03f);
  EXPECT_TRUE(focus->TargetIsVisible());
  EXPECT_NEAR(mover->GetCurrentPosition().y, start.y, .01f);

  map->Positioning = false;
  // Once positioning is over, the behaviour must leave the camera where it is put, even with the
  // building out of view.
  mover->SetPosition(start);
  World::Step(.03f);
  EXPECT_EQ(mover->GetCurrentPosition(), start);
}

TEST_F(CameraViewTest, AFlatMapFillsTheView) {
  mover->SetPosition({5, 5, -50});
  object->SetEulerAngles({});
  object->Get<Camera>()->FieldOfView = 90;
  const auto map = object->Add<AdjustCameraBoundsBehaviour>();
  map->EpsilonZoomIn = 1;
  map->CanvasCamera = object->Get<Camera>();
  map->TargetPlane = MakeBox({}, {300, 90, 0});
  map->CameraBounds = MakeBox({0, 0, -50}, {1, 1, 8});
  World::Step(.03f);
  // 50 units away it sees 100 units in height, more than there are, and 16:9 of that in width.
  EXPECT_LT(glm::distance(map->CameraBounds->Size, glm::vec3(300 - 1600 / 9.f, 0, 8)), .01f);
  // From x = 5 the camera sees 88.9 units to either side, from -83.9 to 93.9, which includes 90
  // but not -90.
  EXPECT_TRUE(map->IsVisible({90, 50, 0}));
  EXPECT_FALSE(map->IsVisible({-90, 50, 0}));
}

TEST_F(CameraViewTest, AWideScreenSeesLessHeight) {
  const auto zoom = object->Add<EasedZoomBehaviour>();
  const auto& camera = *zoom->Target;
  // At 4:3 the angle stays as it was set. The others fit 50 * (4:3 / aspect)^0.33: for 16:9 the
  // ratio is .75, and 50 * .909 = 45.47.
  for (const auto& [screen, seen] : {std::pair(glm::vec2(960, 720), 50.f), {{1280, 720}, 45.47f}, {{1600, 720}, 42.24f}}) {
    Widgets::SetScreenSize(screen);
    zoom->SetFieldOfView(50);
    EXPECT_NEAR(camera.FieldOfView, seen, .01f);
  }
  zoom->EaseToFieldOfView(30);
  zoom->SetFieldOfView(70);  // does not disturb the ease
  for (int i = 0; i < 300; ++i) World::Step(.03f);
  EXPECT_NEAR(zoom->GetCurrentFieldOfView(), 30, .1f);
  zoom->SetFieldOfView(70);
  // The screen is still 1600 wide, yet the result is 70: the getter reports the angle asked for,
  // not the one narrowed for the screen.
  EXPECT_NEAR(zoom->GetCurrentFieldOfView(), 70, .01f);
}

TEST_F(CameraViewTest, ABoxCoversTheMapAsSoonAsItsSizeIsKnown) {
  const auto holder = SceneObject::Create("map");
  // The object stays inactive until the fields are set, so the behaviour does not become active
  // with half of them.
  holder->SetActive(false);
  const auto fit = holder->Add<CameraConstraintsFromGridBehaviour>();
  const auto box = MakeBox({}, {1, 1, 1});
  fit->Path = "Dimensions";
  fit->CameraConstraints = box;
  fit->MaximumCameraDistance = 60;
  fit->Tolerance = {5, 3, 10};
  holder->SetActive(true);
  EXPECT_FALSE(box->IsEnabled());

  const auto map = New<TestMap>();
  map->Dimensions = {70, 50};
  holder->Add<ContextHolder>()->SetContext(map);
  EXPECT_TRUE(box->IsEnabled());
  // The numbers fit two units a tile with the tolerance on both sides: 2 * (70 + 5) = 150 and 2 *
  // (50 + 10) = 120. The height adds it once, 60 + 3 = 63.
  EXPECT_EQ(box->GetObject().GetPosition(), glm::vec3(-70, 30, 50));
  EXPECT_EQ(box->Size, glm::vec3(150, 63, 120));
}

TEST_F(CameraViewTest, ACapturedSceneIsAPictureOfHalfItsSize) {
  CameraUtils::DrawnScene = [] {
    PixelPicture drawn{{3, 2}};
    for (const uint8_t shade : {0, 100, 9, 60, 40, 9}) drawn.Bytes.insert(drawn.Bytes.end(), {shade, 0, 8, 255});
    return drawn;
  };
  const auto name = CameraUtils::CaptureScreen();
  const auto picture = std::get<PixelPicture>(Pictures::Find(name));
  EXPECT_EQ(picture.Size, glm::ivec2(1, 1));
  // The four pixels on the left average (0 + 100 + 60 + 40) / 4 = 50. The third column has no
  // partner and is dropped, as half of 3 is rounded down to 1.
  EXPECT_EQ(picture.Bytes, (std::vector<uint8_t>{50, 0, 8, 255}));

  CameraUtils::CaptureScreen();
  EXPECT_TRUE(Pictures::Exists(name));
  CameraUtils::CaptureScreen();
  // A picture outlives the next capture but not the one after it, so a name must not be kept for
  // longer.
  EXPECT_FALSE(Pictures::Exists(name));
  object->SetActive(false);
  EXPECT_EQ(CameraUtils::CaptureScreen(), "");
}

}  // namespace vantor::camera
