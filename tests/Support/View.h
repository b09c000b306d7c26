#pragma once
#include "tests/Support/GameDriver.h"

namespace vantor::test {

// The scene behind the widgets: where a finger can touch it, and how it is dragged.
struct View {
  static bool IsFreePoint(glm::vec2 point);  // on the screen and under no widget
  // The first point on widening circles around the centre that passes the test.
  static std::optional<glm::vec2> SearchAround(glm::vec2 centre, float step, int circles, const std::function<bool(glm::vec2)>& test);

  static void DragTowards(glm::vec3 place);  // to the middle of the screen, by no more than one comfortable stroke
  static void Drag(glm::vec2 stroke);        // from a free point, and waits for the camera
};

}  // namespace vantor::test
