#pragma once
#include <functional>
#include <string_view>

#include "engine/Input/Gesture.h"
#include "engine/Input/RawInput.h"

namespace vantor::engine {

// Delivers the player's input at the start of each frame. Input from the window and input scripted by tests take the same path. A new
// finger goes to the widget under it or, if there is none, to the gestures over the scene.
class Input {
 public:
  static void Register();
  static void Feed(const RawInput& input);  // queues input for the next frame

  static const RawInput& GetFrame();               // everything that came in for this frame
  static bool IsTouched();                         // a finger is down, though it may rest
  static bool HasFocus();                          // the window that the player works with is ours
  static bool IsKeyPressed(std::string_view key);  // in this frame; "Escape" is the back key

  // Called for every finger that touches down outside the widgets; returning false excludes it from gestures.
  static void SetFilter(std::function<bool(int64_t finger, glm::vec2 position)> filter);

 private:
  static void Deliver();
};

}  // namespace vantor::engine
