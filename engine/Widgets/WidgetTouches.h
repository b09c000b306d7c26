#pragma once
#include "engine/Widgets/TouchTarget.h"
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Routes fingers to the widgets under them. A press turns into a drag if a widget wants the movement.
class WidgetTouches {
 public:
  static constexpr float Slack = 12;  // how far a finger may slip in a tap

  // A touch that is not meant for what it meets presses nothing, but may become a drag. Null is the scene.
  static void Begin(int64_t finger, glm::vec2 point, const Ptr<Widget>& touched, bool isMeant);
  static bool Move(int64_t finger, glm::vec2 point);  // false if its widget lets go of it
  static void End(int64_t finger, glm::vec2 point, bool isCancelled = false);
  static bool TurnWheel(glm::vec2 point, float notches);  // false if the scene may use it
};

}  // namespace vantor::engine
