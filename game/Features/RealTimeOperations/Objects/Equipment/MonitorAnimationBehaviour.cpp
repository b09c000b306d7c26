/*
 * Swings the monitor by a part of the remaining angle each frame. Without a target it returns to
 * the rotation stored on waking; with one it turns only while RotateMonitor is set, and reports
 * its arrival in RotationFinished.
 */
#include "game/Features/RealTimeOperations/Objects/Equipment/MonitorAnimationBehaviour.h"

#include "engine/Scene/Time.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float AimTolerance = 5;       // degrees
constexpr float AimAboveTarget = 0.5f;  // per metre of distance, because the water falls

// The dot product is the cosine of half the angle between them, and its sign means nothing, as q
// and -q are the same rotation.
bool IsWithinTolerance(glm::quat a, glm::quat b) { return std::abs(glm::dot(a, b)) > std::cos(glm::radians(AimTolerance) / 2); }

}  // namespace

void MonitorAnimationBehaviour::OnWake() { baseRotation = GetObject().GetLocalRotation(); }

void MonitorAnimationBehaviour::OnUpdate() {
  SceneObject& monitor = GetObject();
  const float blend = std::min(1.f, rotationSpeed * Time::FrameTime());
  if (!target) {
    if (!IsWithinTolerance(monitor.GetLocalRotation(), baseRotation))
      monitor.SetLocalRotation(glm::slerp(monitor.GetLocalRotation(), baseRotation, blend));
    return;
  }
  if (!RotateMonitor) return;

  const glm::quat current = monitor.GetRotation();
  const float distance = glm::distance(monitor.GetPosition(), target->GetPosition());
  // At 20 metres it aims 10 metres above the target. LookAt serves only to obtain the desired
  // rotation.
  monitor.LookAt(target->GetPosition() + glm::vec3(0, AimAboveTarget * distance, 0));
  const glm::quat desired = monitor.GetRotation();
  monitor.SetRotation(glm::slerp(current, desired, blend));
  RotationFinished = IsWithinTolerance(monitor.GetRotation(), desired);
  RotateMonitor = !RotationFinished;
}

}  // namespace vantor::realtimeoperations
