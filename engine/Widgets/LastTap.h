#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Who taps again at once has not seen yet what his last tap did: he means what he saw before it. So no tap in haste reaches a window that
// has just opened, nor what has come to light behind one that closed, wherever on the screen.
class LastTap {
 public:
  // Whether a tap there, on this widget or on the scene, would be meant for it.
  static bool Allows(glm::vec2 place, const Ptr<Widget>& touched);
  // Whether the tap under way repeats the one before it at once, on the same place. It must not undo what that has switched.
  static bool IsRepeated();

  static void Begin(glm::vec2 place, const Ptr<Widget>& touched);
  static void Move(glm::vec2 place);  // a drag is no tap, and may be followed by the next
  static void End();
};

}  // namespace vantor::engine
