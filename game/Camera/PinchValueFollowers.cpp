/*
 * Turns changes of a pinch value into zooming, moving or turning. Followers are subscribed to
 * their ValueProvider while enabled; each change is divided by the value's range and handed to
 * Follow as the new share and the step. Zooming uses the share, while moving and turning add the
 * step to wherever the target stands.
 */
#include "game/Camera/PinchValueFollowers.h"

#include "game/Camera/CameraUtils.h"
#include "game/Camera/TutorialReports.h"

namespace vantor::camera {

void PinchValueFollower::OnEnable() {
  if (ValueProvider) ValueProvider->ValueChanged.Add(this, &PinchValueFollower::OnValueChanged);
}

void PinchValueFollower::OnDisable() {
  if (ValueProvider) ValueProvider->ValueChanged.RemoveAll(this);
}

void PinchValueFollower::OnValueChanged(float oldValue, float newValue) {
  const float range = std::abs(ValueProvider->MaximumValue - ValueProvider->MinimumValue);
  // With limits 0 and 10, a change from 4 to 6 gives a part of 0.6 and a change of 0.2. An empty
  // range is skipped, as it would divide by zero.
  if (range > 0) Follow(newValue / range, (newValue - oldValue) / range);
}

void ZoomOnValueChangeBehaviour::OnEnable() {
  PinchValueFollower::OnEnable();
  Target->SetFieldOfView(MaximumFieldOfView);
}

void ZoomOnValueChangeBehaviour::Follow(float part, float change) {
  const float fieldOfView = glm::mix(MaximumFieldOfView, MinimumFieldOfView, part);
  EaseMovement ? Target->EaseToFieldOfView(fieldOfView) : Target->SetFieldOfView(fieldOfView);
  const float range = std::abs(ValueProvider->MaximumValue - ValueProvider->MinimumValue);
  // Multiplying by the range restores the value's own units, and the sign is flipped: a rise from
  // 4 to 6 reports -2.
  TutorialReports::Zoomed(-change * range, fieldOfView >= MaximumFieldOfView, fieldOfView <= MinimumFieldOfView);
}

void MoveOnValueChangeBehaviour::Follow(float, float change) {
  const auto offset = MaximumOffset - MinimumOffset;
  const auto way = UseCameraDirection ? Target->GetObject().GetForward() * glm::length(offset) : Target->TurnToHeading(offset);
  Target->MoveBy(way * change, EaseMovement);
}

void RotateOnValueChangeBehaviour::OnEnable() {
  PinchValueFollower::OnEnable();
  if (!ValueProvider) return;
  auto angles = Target->GetEulerAngles();
  // A turn about a negative axis lowers the angle, so it starts at the maximum: with limits 30 and
  // 60 and axis (-1, 0, 0), x runs from 60 down to 30.
  for (int i = 0; i < 3; ++i)
    if (RotationAxis[i] != 0) angles[i] = RotationAxis[i] > 0 ? MinimumAngle : MaximumAngle;
  Target->SetEulerAngles(angles);
}

void RotateOnValueChangeBehaviour::Follow(float, float change) {
  CameraUtils::Turn(*Target, RotationAxis, change * (MaximumAngle - MinimumAngle));
}

}  // namespace vantor::camera
