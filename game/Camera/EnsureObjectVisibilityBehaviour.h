#pragma once
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

// Moves a camera step by step until all of an object is in view, and goes on keeping it there.
class EnsureObjectVisibilityBehaviour : public Behaviour {
 public:
  Ref<EasedMovementBehaviour> Camera;
  float CameraSpeed = 1;  // units a frame at most

  void SetTarget(const Ptr<SceneObject>& newTarget) { target = newTarget; }  // none to rest
  bool TargetIsVisible() const;                                              // always without a collider

  void OnUpdate() override;
  FIELDS(EnsureObjectVisibilityBehaviour, BASE(Behaviour), Camera, CameraSpeed)

 private:
  Ref<SceneObject> target;
};

}  // namespace vantor::camera
