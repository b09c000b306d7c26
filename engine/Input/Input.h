#pragma once
#include <functional>
#include <string_view>

#include "engine/Input/Gesture.h"
#include "engine/Input/RawInput.h"

namespace vantor::engine {

// What the player does, handed on at the start of each frame. It comes from the window or from a test that scripts it; both go the
// same way. A new finger belongs to the widget under it. Where there is none it takes part in the gestures over the scene.
class Input {
 public:
  static void Register();
  static void Feed(const RawInput& input);  // what came in since the last frame

  static const RawInput& GetFrame();               // everything that came in for this frame
  static bool IsKeyPressed(std::string_view key);  // in this frame; "Escape" is the back key
  static bool IsButtonHeld(MouseButton button);
  static const std::vector<Finger>& GetFingers();  // those on the screen

  // Asked for every finger that comes down beside the widgets: false keeps it out of the gestures.
  static void SetFilter(std::function<bool(int64_t finger, glm::vec2 position)> filter);

 private:
  static void Deliver();
};

}  // namespace vantor::engine
