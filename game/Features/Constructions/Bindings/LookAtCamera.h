#pragma once
#include "engine/Graphics/Camera.h"

namespace vantor::constructions {

// Turns its object with the camera, so that the player always sees it from the same side.
class LookAtCamera : public Behaviour {
 public:
  Ref<Camera> SourceCamera;  // the main camera by default

  void OnStart() override {
    if (!SourceCamera) SourceCamera = Camera::GetMain();
    OnUpdate();
  }
  void OnUpdate() override {
    if (SourceCamera) GetObject().SetRotation(SourceCamera->GetObject().GetRotation());
  }
  FIELDS(LookAtCamera, BASE(Behaviour), SourceCamera)
};

}  // namespace vantor::constructions
