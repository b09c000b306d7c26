#pragma once
#include "engine/Input/Gesture.h"
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

// Tilts an object within limits in response to pinches on its own object's recogniser.
class RotateOnPinchBehaviour : public Behaviour {
 public:
  float MinimumAngle = 0, MaximumAngle = 0;
  glm::vec3 RotationAxis{1, 0, 0};
  float RotationSpeed = 1;  // degrees per pixel
  Ref<SceneObject> Target;
  Event<float> TargetRotated;  // the change in degrees

  void OnPinch(const Ptr<Gesture>& pinch);
  void RotateTarget(float degrees);
  FIELDS(RotateOnPinchBehaviour, BASE(Behaviour), MinimumAngle, MaximumAngle, RotationAxis, RotationSpeed, Target, OnPinch)
};

// Lifts a camera and pulls it back as it is tilted.
class MoveOnRotateBehaviour : public Behaviour {
 public:
  bool EaseMovement = true;  // otherwise the camera jumps
  float MinimumHeight = 0, MaximumHeight = 0;
  float ForwardMovementFactor = 0;  // relative to the upward movement
  Ref<RotateOnPinchBehaviour> Source;
  Ref<EasedMovementBehaviour> Target;

  void OnEnable() override;
  void OnDisable() override;
  FIELDS(MoveOnRotateBehaviour, BASE(Behaviour), EaseMovement, MinimumHeight, MaximumHeight, ForwardMovementFactor, Source, Target)

 private:
  void OnTargetRotated(float degrees);
};

// Rotates an object in proportion to another's position along an axis.
class RotationFromPositionBehaviour : public Behaviour {
 public:
  glm::vec3 MovementAxis{1, 0, 0}, RotationAxis{1, 0, 0};
  float RotationFactor = 45;        // degrees per unit
  Ref<SceneObject> Source, Target;  // both default to its own object

  void OnStart() override;
  void OnUpdate() override;
  FIELDS(RotationFromPositionBehaviour, BASE(Behaviour), MovementAxis, RotationAxis, RotationFactor, Source, Target)
};

}  // namespace vantor::camera
