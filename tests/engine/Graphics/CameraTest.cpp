/*
 * Checks which cameras, models and objects make it into a frame, and how points turn into screen
 * positions and back. The scene is built in the shared World, which each test clears first, and
 * SceneView then collects what is to be drawn. Expected positions assume a picture of 1280 by 720,
 * whose middle is (640, 360).
 */
#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Model.h"
#include "engine/Graphics/SceneView.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

TEST(CameraTest, SeesTheSceneAndFindsThePointUnderATap) {
  World::Clear();
  auto camera = SceneObject::Create("camera");
  EXPECT_FALSE(Camera::GetMain());
  // The main camera is found by this tag on its object.
  camera->Tag = "MainCamera";
  camera->Add<Camera>();
  camera->SetPosition({0, 10, -10});
  camera->LookAt({0, 0, 0});

  auto main = Camera::GetMain();
  ASSERT_TRUE(main);
  auto middle = main->ToScreen({0, 0, 0});
  EXPECT_LT(glm::distance(glm::vec2(*middle), glm::vec2(640, 360)), .1f);
  EXPECT_GT(main->ToScreen({1, 0, 0})->x, 640);  // x runs to the right
  // From (0, 10, -10) towards the origin the view runs along (0, -1, 1), and the middle of the
  // picture must give that same direction.
  const auto ray = main->RayThrough({640, 360});
  EXPECT_LT(glm::distance(glm::normalize(ray.Direction), glm::normalize(glm::vec3(0, -1, 1))), 1e-3f);

  auto depot = SceneObject::Create("depot");
  depot->SetPosition({5, 0, 0});
  depot->Add<Model>()->SetModelName("B_HQ_1");
  EXPECT_GT(depot->Get<Model>()->GetBounds().Size().x, 2);
  const auto frame = SceneView::Collect();
  ASSERT_EQ(frame.Models.size(), 1u);
  EXPECT_EQ(frame.Models[0].Transform[3].x, 5);
  EXPECT_EQ(frame.Cameras.size(), 1u);

  // An object is seen as soon as one of its models reaches into the picture; one without models counts as a point.
  auto place = SceneObject::Create("place");
  place->SetPosition({60, 0, 0});
  Widgets::Layout();
  EXPECT_TRUE(SceneView::IsSeen(*depot));
  EXPECT_FALSE(SceneView::IsSeen(*place));
  // The depot must keep its place in the world at x = 5 when it gets a parent. Taken as an offset
  // from the parent it would move to 65.
  depot->SetParent(place);
  EXPECT_TRUE(SceneView::IsSeen(*place));
  // With its only model switched off the place counts as a point again, at x = 60 and out of view.
  depot->Get<Model>()->SetEnabled(false);
  EXPECT_FALSE(SceneView::IsSeen(*place));
  place->SetPosition({0, 0, 0});
  EXPECT_TRUE(SceneView::IsSeen(*place));
}

TEST(CameraTest, WhatAnotherCameraPaintsOverIsNotDrawn) {
  World::Clear();
  const auto upper = SceneObject::Create("upper")->Add<Camera>();
  upper->Depth = 1;
  upper->FieldOfView = 30;
  SceneObject::Create("lower")->Add<Camera>();
  // The camera with the higher depth paints last and fills the picture, so the lower one is left
  // out. The field of view of 30 tells which one stayed.
  EXPECT_THAT(SceneView::Collect().Cameras, testing::ElementsAre(testing::Field(&CameraView::FieldOfView, 30)));
  upper->Viewport = {0, 0, .5f, .5f};
  EXPECT_EQ(SceneView::Collect().Cameras.size(), 2u);
}

}  // namespace vantor::engine
