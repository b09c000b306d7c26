/*
 * Prepares the scene that camera tests share: SetUp empties the world before it builds the tagged
 * camera object with its mover, so that no object of an earlier test is left in it.
 */
#pragma once
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

// A main camera with its mover, over an empty world.
struct CameraTest : ::testing::Test {
  void SetUp() override {
    World::Clear();
    Input::Register();
    object = SceneObject::Create("camera");
    object->Tag = "MainCamera";
    object->SetPosition({0, 50, -30});
    object->SetEulerAngles({50, 30, 0});
    object->Add<Camera>();
    mover = object->Add<EasedMovementBehaviour>();
  }
  // The position belongs to the box's scene object, the size to the volume itself.
  static Ptr<BoundsVolume> MakeBox(glm::vec3 centre, glm::vec3 size) {
    const auto box = SceneObject::Create("box")->Add<BoundsVolume>();
    box->GetObject().SetPosition(centre);
    box->Size = size;
    return box;
  }
  Ptr<SceneObject> object;
  Ptr<EasedMovementBehaviour> mover;
};

}  // namespace vantor::camera
