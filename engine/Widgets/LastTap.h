#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Who taps again at once has not seen yet what his first tap did. He can't mean the window that has opened under his finger, nor what has
// come to light behind one that closed; all that follows at once goes nowhere either.
class LastTap {
 public:
  // Whether a touch that begins there, on this widget or on the scene, is meant for it. Remembers it as the last one.
  static bool Begin(glm::vec2 place, const Ptr<Widget>& touched);
  static void Move(glm::vec2 place);  // a drag is no tap, and may be followed by the next
  static void End();
  static void Forget(const Widget& widget);  // it was hidden: if it comes back, it means something else
};

}  // namespace vantor::engine
