#pragma once
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

// Moves a camera gradually until an object is fully in view, and keeps it there.
class EnsureObjectVisibilityBehaviour : public Behaviour {
 public:
  Ref<EasedMovementBehaviour> Camera;
  float CameraSpeed = 1;  // maximum units per frame

  void SetTarget(const Ptr<SceneObject>& newTarget) { target = newTarget; }  // null stops it
  bool TargetIsVisible() const;                                              // always true without a collider

  void OnUpdate() override;
  FIELDS(EnsureObjectVisibilityBehaviour, BASE(Behaviour), Camera, CameraSpeed)

 private:
  Ref<SceneObject> target;
};

}  // namespace vantor::camera
