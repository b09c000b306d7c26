#pragma once
#include "engine/Input/Gesture.h"
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

// Tilts an object within limits while the fingers on its own object's recogniser pinch.
class RotateOnPinchBehaviour : public Behaviour {
 public:
  float MinimumAngle = 0, MaximumAngle = 0;
  glm::vec3 RotationAxis{1, 0, 0};
  float RotationSpeed = 1;  // degrees for each pixel
  Ref<SceneObject> Target;
  Event<float> TargetRotated;  // by these degrees

  void OnPinch(const Ptr<Gesture>& pinch);
  void RotateTarget(float degrees);
  FIELDS(RotateOnPinchBehaviour, BASE(Behaviour), MinimumAngle, MaximumAngle, RotationAxis, RotationSpeed, Target, OnPinch)
};

// Lifts a camera and pulls it back as it is tilted.
class MoveOnRotateBehaviour : public Behaviour {
 public:
  bool EaseMovement = true;  // else the camera jumps
  float MinimumHeight = 0, MaximumHeight = 0;
  float ForwardMovementFactor = 0;  // of the way up
  Ref<RotateOnPinchBehaviour> Source;
  Ref<EasedMovementBehaviour> Target;

  void OnEnable() override;
  void OnDisable() override;
  FIELDS(MoveOnRotateBehaviour, BASE(Behaviour), EaseMovement, MinimumHeight, MaximumHeight, ForwardMovementFactor, Source, Target)

 private:
  void OnTargetRotated(float degrees);
};

// Turns an object the further, the further another one is from the origin along an axis.
class RotationFromPositionBehaviour : public Behaviour {
 public:
  glm::vec3 MovementAxis{1, 0, 0}, RotationAxis{1, 0, 0};
  float RotationFactor = 45;        // degrees a unit
  Ref<SceneObject> Source, Target;  // its own object where none is given

  void OnStart() override;
  void OnUpdate() override;
  FIELDS(RotationFromPositionBehaviour, BASE(Behaviour), MovementAxis, RotationAxis, RotationFactor, Source, Target)
};

}  // namespace vantor::camera
