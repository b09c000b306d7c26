#pragma once
#include <cmath>
#include <glm/gtc/quaternion.hpp>

namespace vantor::engine {

// From degrees of pitch, yaw and roll. The rotation order is z, x, y.
inline glm::quat FromEulerAngles(glm::vec3 degrees) {
  const auto angles = glm::radians(degrees);
  return glm::angleAxis(angles.y, glm::vec3(0, 1, 0)) * glm::angleAxis(angles.x, glm::vec3(1, 0, 0)) *
         glm::angleAxis(angles.z, glm::vec3(0, 0, 1));
}

// Faces a direction over the ground, whatever its height.
inline glm::quat HeadingAlong(glm::vec3 direction) { return glm::angleAxis(std::atan2(direction.x, direction.z), glm::vec3(0, 1, 0)); }

}  // namespace vantor::engine
