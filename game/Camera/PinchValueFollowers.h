#pragma once
#include "game/Camera/ChangeValueOnPinch.h"
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Camera/EasedZoomBehaviour.h"

namespace vantor::camera {

// Applies the pinch value to a camera. The value counts from 0, as a fraction of the range between its limits.
class PinchValueFollower : public Behaviour {
 public:
  Ref<ChangeValueOnPinch> ValueProvider;

  void OnEnable() override;
  void OnDisable() override;
  FIELDS(PinchValueFollower, BASE(Behaviour), ValueProvider)

 protected:
  virtual void Follow(float part, float change) = 0;

 private:
  void OnValueChanged(float oldValue, float newValue);
};

// The higher the value, the narrower the view. It starts zoomed out.
class ZoomOnValueChangeBehaviour : public PinchValueFollower {
 public:
  bool EaseMovement = true;
  float MinimumFieldOfView = 0, MaximumFieldOfView = 0;
  Ref<EasedZoomBehaviour> Target;

  void OnEnable() override;
  FIELDS(ZoomOnValueChangeBehaviour, BASE(PinchValueFollower), EaseMovement, MinimumFieldOfView, MaximumFieldOfView, Target)

 protected:
  void Follow(float part, float change) override;
};

// Over the whole range the camera moves from one offset to the other.
class MoveOnValueChangeBehaviour : public PinchValueFollower {
 public:
  bool EaseMovement = true;
  glm::vec3 MinimumOffset{0}, MaximumOffset{0};
  bool UseCameraDirection = false;  // moves the same distance along the camera's view direction
  Ref<EasedMovementBehaviour> Target;
  FIELDS(MoveOnValueChangeBehaviour, BASE(PinchValueFollower), EaseMovement, MinimumOffset, MaximumOffset, UseCameraDirection, Target)

 protected:
  void Follow(float part, float change) override;
};

class RotateOnValueChangeBehaviour : public PinchValueFollower {
 public:
  float MinimumAngle = 0, MaximumAngle = 0;
  glm::vec3 RotationAxis{1, 0, 0};
  Ref<SceneObject> Target;

  void OnEnable() override;
  FIELDS(RotateOnValueChangeBehaviour, BASE(PinchValueFollower), MinimumAngle, MaximumAngle, RotationAxis, Target)

 protected:
  void Follow(float part, float change) override;
};

}  // namespace vantor::camera
