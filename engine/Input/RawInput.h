#pragma once
#include <cstdint>
#include <glm/glm.hpp>
#include <string>
#include <vector>

namespace vantor::engine {

// What came in from the window since the last frame, in the order it came. Positions are virtual pixels from the upper left corner.

enum class TouchPhase { Began, Moved, Ended, Cancelled };

// The left mouse button counts as a finger too, with the id MouseFinger.
struct RawTouch {
  int64_t Finger = 0;
  TouchPhase Phase = TouchPhase::Began;
  glm::vec2 Position{0};
  double Time = 0;  // in seconds, from any start
};
inline constexpr int64_t MouseFinger = -1;

enum class MouseButton { Left, Middle, Right };

struct RawMouseButton {
  MouseButton Button = MouseButton::Left;
  bool Down = false;
  glm::vec2 Position{0};
};

// A key by its name: "A", "F10", "Return", "Left Shift". The back key of a phone is "Escape".
struct RawKey {
  std::string Key;
  bool Down = false;
  bool Repeated = false;  // held down, not newly pressed
};

enum class WindowNotice { FocusGained, FocusLost, Paused, Resumed, Resized, Quit };

struct RawInput {
  std::vector<RawTouch> Touches;
  std::vector<RawMouseButton> Buttons;
  std::vector<RawKey> Keys;
  std::vector<WindowNotice> Notices;
  std::string Text;  // typed, in UTF-8
  glm::vec2 MousePosition{0};
  float Wheel = 0;                  // notches, away from the hand counts up
  glm::vec2 ScreenSize{1280, 720};  // in virtual pixels
};

}  // namespace vantor::engine
