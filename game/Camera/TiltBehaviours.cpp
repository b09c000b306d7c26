/*
 * Turns an object by pinches and hands each change in degrees through TargetRotated to a behaviour
 * that moves a camera along; another sets an angle from a position on every update.
 */
#include "game/Camera/TiltBehaviours.h"

#include "game/Camera/CameraUtils.h"

namespace vantor::camera {

void RotateOnPinchBehaviour::OnPinch(const Ptr<Gesture>& pinch) {
  if (!IsEnabled()) return;
  const float current = glm::length(Target->GetEulerAngles() * RotationAxis);
  // Limits the change, not the angle: with limits of 30 and 60 and a current 50, it may be -20 to
  // 10.
  RotateTarget(glm::clamp(pinch->Delta * RotationSpeed, MinimumAngle - current, MaximumAngle - current));
}

void RotateOnPinchBehaviour::RotateTarget(float degrees) {
  CameraUtils::Turn(*Target, RotationAxis, degrees);
  TargetRotated(degrees);
}

void MoveOnRotateBehaviour::OnEnable() {
  if (Source) Source->TargetRotated.Add(this, &MoveOnRotateBehaviour::OnTargetRotated);
}

void MoveOnRotateBehaviour::OnDisable() {
  if (Source) Source->TargetRotated.RemoveAll(this);
}

void MoveOnRotateBehaviour::OnTargetRotated(float degrees) {
  const float range = std::abs(Source->MaximumAngle - Source->MinimumAngle);
  if (range == 0) return;
  // Heights of 10 to 40 over 30 degrees give 1 unit per degree, so 5 degrees lift by 5.
  const float up = (MaximumHeight - MinimumHeight) / range * degrees;
  Target->MoveBy(Target->TurnToHeading({0, up, -up * ForwardMovementFactor}), EaseMovement);
}

void RotationFromPositionBehaviour::OnStart() {
  if (!Source) Source = &GetObject();
  if (!Target) Target = &GetObject();
}

void RotationFromPositionBehaviour::OnUpdate() {
  Target->SetEulerAngles(RotationAxis * glm::length(Source->GetPosition() * MovementAxis) * RotationFactor);
}

}  // namespace vantor::camera
