/*
 * Moves an object straight towards a target and hands back the unused movement, so that a caller
 * can spend it on the next point.
 */
#include "game/Features/RealTimeOperations/Paths/PathDriver.h"

namespace vantor::realtimeoperations {

float PathDriver::StepTowards(glm::vec3 target, glm::vec3 direction, float movement) {
  constexpr float reached = .01f;
  auto& object = GetObject();
  const auto position = object.GetPosition();
  const float distance = glm::distance(position, target);
  if (distance < reached) return movement;
  if (direction != glm::vec3(0)) object.LookAt(position + glm::normalize(direction));
  object.SetPosition(distance < movement ? target : glm::mix(position, target, movement / distance));
  // With 5 left and the target 2 away, 3 remain.
  return std::max(0.f, movement - distance);
}

}  // namespace vantor::realtimeoperations
