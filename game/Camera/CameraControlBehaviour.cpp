#include "game/Camera/CameraControlBehaviour.h"

#include "engine/Physics/Physics.h"
#include "engine/Scene/Time.h"
#include "game/Camera/TutorialReports.h"

namespace vantor::camera {

static constexpr float rayLength = 300;  // reaches the ground from the highest camera, also at the screen's edge
static constexpr float fadingRate = 50;  // how fast the finger's earlier velocity decays, per second
static constexpr float shortestRest = .07f;

GestureResult CameraControlBehaviour::Recognize(Gesture& gesture, const std::vector<Finger>& fingers) {
  if (running != &gesture) {
    running = &gesture;
    lastDragPosition = lastMeasuredPosition = gesture.Position;
    lastMeasuredAt = Time::RealNow();
    swipeVelocity = {};
    // A touch stops the camera, so that a tap hits what the finger was put on.
    if (Target) Target->EaseToPosition(Target->GetCurrentPosition());
  }
  MeasureVelocity(gesture.Position);
  Drag(gesture.Position);
  if (!fingers.empty()) return GestureResult::Changed;
  Swipe();
  return GestureResult::Recognized;
}

void CameraControlBehaviour::MeasureVelocity(glm::vec2 position) {
  const auto seconds = static_cast<float>(Time::RealNow() - lastMeasuredAt);
  if (seconds <= 0 || position == lastMeasuredPosition) return;
  const auto raw = (position - lastMeasuredPosition) / seconds;
  swipeVelocity = glm::mix(raw, swipeVelocity, std::exp(-fadingRate * seconds));
  lastMeasuredPosition = position;
  lastMeasuredAt = Time::RealNow();
}

void CameraControlBehaviour::Drag(glm::vec2 position) {
  if (position == lastDragPosition) return;
  const auto movement = CalculatePositionDelta3D(position, std::exchange(lastDragPosition, position));
  if (Target && Target->IsEnabled()) Target->MoveBy(movement, false);
  TutorialReports::Scrolled(movement);
}

void CameraControlBehaviour::Swipe() {
  if (!Target || !Target->IsEnabled()) return;
  // A finger that paused before lifting does not fling; a gap of a frame or two is not a pause.
  const auto rested = static_cast<float>(Time::RealNow() - lastMeasuredAt) - shortestRest;
  const auto velocity = swipeVelocity * std::exp(-fadingRate * std::max(0.f, rested));
  const auto movement = glm::vec3(velocity.x, 0, -velocity.y) * -SwipeAcceleration;
  Target->MoveBy(Target->TurnToHeading(movement), true);
  Target->ClampToSoftBounds();
}

glm::vec3 CameraControlBehaviour::CalculatePositionDelta3D(glm::vec2 currentPosition, glm::vec2 startPosition) {
  const auto camera = Camera::GetMain();
  if (!camera) return {};
  const auto ray = camera->RayThrough(currentPosition), before = camera->RayThrough(startPosition);
  if (std::max(ray.Direction.y, before.Direction.y) > -1e-5f) return {};
  const auto hit = Physics::CastRay(ray, rayLength);
  const float height = hit ? hit->Point.y : 0;  // around a map there is nothing to hit
  const auto reach = [height](const Ray& ray) { return ray.Origin + ray.Direction * ((height - ray.Origin.y) / ray.Direction.y); };
  const auto movement = reach(before) - reach(ray);
  return {movement.x, 0, movement.z};
}

}  // namespace vantor::camera
