#pragma once
#include "engine/Widgets/TouchTarget.h"
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Leads fingers to the widgets under them: a press, which turns into a drag where something wants the movement.
class WidgetTouches {
 public:
  static bool Begin(int64_t finger, glm::vec2 point);  // false: there is no widget
  static void Move(int64_t finger, glm::vec2 point);
  static void End(int64_t finger, glm::vec2 point, bool isCancelled = false);
  static bool TurnWheel(glm::vec2 point, float notches);  // false: there is no widget
};

}  // namespace vantor::engine
