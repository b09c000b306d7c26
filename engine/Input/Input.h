#pragma once
#include <functional>
#include <string_view>

#include "engine/Input/RawInput.h"

namespace vantor::engine {

// What the player does, handed on at the start of each frame. It comes from the window or from a test that scripts it; both go the
// same way. A new touch goes to the filter first, then to the widgets, then to the gestures over the scene; whoever takes it keeps it.
class Input {
 public:
  static void Register();
  static void Feed(const RawInput& input);  // what came in since the last frame

  // Whether it was pressed in this frame. "Escape" is the back key.
  static bool IsKeyPressed(std::string_view key);
  static const RawInput& GetFrame();  // everything that came in for this frame

  // Asked for every touch that begins; false keeps it from widgets and scene alike.
  static void SetFilter(std::function<bool(int64_t finger, glm::vec2 position)> filter);

 private:
  static void Deliver();
};

}  // namespace vantor::engine
