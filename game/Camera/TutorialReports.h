#pragma once
#include <glm/glm.hpp>

namespace vantor::camera {

// Tells the tutorial how the player moved the camera. Does nothing at other times.
struct TutorialReports {
  static void Scrolled(glm::vec3 movement);
  static void Zoomed(float change, bool isWidest, bool isNarrowest);
};

}  // namespace vantor::camera
