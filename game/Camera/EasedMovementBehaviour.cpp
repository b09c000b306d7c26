/*
 * Keeps a camera's position and its target, and closes the gap between them a little each frame. A
 * direct move sets both, so no ease is left over; an eased one sets the target and leaves the rest
 * to OnUpdate. After waking, both are written through setters that drop NaN positions and clamp
 * the others to the hard box. OnWake has to run before the position is read, because it fills in a
 * missing Target.
 */
#include "game/Camera/EasedMovementBehaviour.h"

#include "engine/Input/Input.h"
#include "engine/Scene/Time.h"
#include "engine/Scene/World.h"

namespace vantor::camera {

// The boxes are made for this field of view.
static constexpr float neutralFieldOfView = 54;

// A NaN that got into the target would persist through each later ease. One can arise from a swipe
// without net movement, whose direction is a normalised zero vector.
static bool IsPlace(glm::vec3 position) { return !glm::any(glm::isnan(position)); }

Ptr<EasedMovementBehaviour> EasedMovementBehaviour::FindMain() {
  if (const auto camera = Camera::GetMain()) return camera->GetObject().Get<EasedMovementBehaviour>();
  for (const auto& mover : World::FindAll<EasedMovementBehaviour>())
    if (mover->GetObject().Tag == "MainCamera") return mover;
  return nullptr;
}

void EasedMovementBehaviour::OnWake() {
  if (!Target) Target = &GetObject();
  startPosition = targetPosition = GetCurrentPosition();
}

void EasedMovementBehaviour::OnStart() {
  SetTargetPosition(targetPosition);
  if (StartBottomLeft) SetPosition({0, 0, GetObject().GetPosition().z});
}

void EasedMovementBehaviour::OnUpdate() {
  if (Static) return;
  SetTargetPosition(targetPosition);  // zooming has changed the bounds
  // The exponential makes the ease independent of the frame rate. With an EaseFactor of 2, one
  // frame of 0.1 s covers 18% of the way, and so do two frames of 0.05 s together.
  const float part = 1 - std::exp(-Time::FrameTime() * EaseFactor);
  SetCurrentPosition(glm::mix(GetCurrentPosition(), targetPosition, part));
}

void EasedMovementBehaviour::SetCurrentPosition(glm::vec3 position) {
  if (IsPlace(position)) Target->SetPosition(ClampPosition(position, HardBounds));
}

void EasedMovementBehaviour::SetTargetPosition(glm::vec3 position) {
  if (IsPlace(position)) targetPosition = ClampPosition(position, HardBounds);
}

void EasedMovementBehaviour::SetPosition(glm::vec3 position) {
  if (Static) return;
  SetTargetPosition(position);
  SetCurrentPosition(position);
}

void EasedMovementBehaviour::EaseToPosition(glm::vec3 position) {
  if (!Static) SetTargetPosition(position);
}

void EasedMovementBehaviour::MoveBy(glm::vec3 movement, bool ease) {
  // An eased step starts from the target, a direct one from the current position. The direct one
  // also resets the target, which ends an ease under way.
  ease ? EaseToPosition(targetPosition + movement) : SetPosition(GetCurrentPosition() + movement);
}

Routine EasedMovementBehaviour::EaseLater(glm::vec3 position, float delay) {
  co_await Seconds(delay);
  if (!Input::IsTouched()) EaseToPosition(position);  // or the view would slide away under the finger
}

glm::vec3 EasedMovementBehaviour::ClampPosition(glm::vec3 position, const Ref<BoundsVolume>& box) const {
  if (!box || !box->IsEnabled()) return position;
  const auto camera = GetObject().Get<Camera>();
  // At a field of view of 27 the box grows by (54 / 27 - 1) * 10 = 10 units on each side in x and
  // z; at 54 it is unchanged, and above that it shrinks.
  const float wider = camera && !IgnoreFovOffset ? (neutralFieldOfView / camera->FieldOfView - 1) * 10 : 0;
  const auto bounds = box->GetBounds();
  auto clamp = [](float value, float low, float high) { return value < low ? low : std::min(value, high); };
  position.x = clamp(position.x, bounds.Min.x - wider, bounds.Max.x + wider);
  if (!IgnoreBoundsY) position.y = clamp(position.y, bounds.Min.y, bounds.Max.y);
  position.z = clamp(position.z, bounds.Min.z - wider, bounds.Max.z + wider);
  return position;
}

glm::vec3 EasedMovementBehaviour::TurnToHeading(glm::vec3 movement) const {
  // Uses the yaw alone, so the camera's downward tilt does not push the movement into the ground.
  // A heading of 90 degrees turns (0, 0, 1) into (1, 0, 0).
  return glm::angleAxis(glm::radians(GetObject().GetEulerAngles().y), glm::vec3(0, 1, 0)) * movement;
}

}  // namespace vantor::camera
