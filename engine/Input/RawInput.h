#pragma once
#include <cstdint>
#include <glm/glm.hpp>
#include <string>
#include <vector>

namespace vantor::engine {

// The window's input since the last frame, in order. Positions are virtual pixels from the upper left corner.

enum class TouchPhase { Began, Moved, Ended, Cancelled };

// The left mouse button counts as a finger too, with the id MouseFinger.
struct RawTouch {
  int64_t Finger = 0;
  TouchPhase Phase = TouchPhase::Began;
  glm::vec2 Position{0};
};
inline constexpr int64_t MouseFinger = -1;

// A key by its name: "A", "F10", "Return", "Left Shift". The back key of a phone is "Escape".
struct RawKey {
  std::string Key;
  bool Down = false;
  bool Repeated = false;  // auto-repeat of a held key
};

enum class WindowNotice { FocusGained, FocusLost, Paused, Resumed, Resized, Quit };

struct RawInput {
  std::vector<RawTouch> Touches;
  std::vector<RawKey> Keys;
  std::vector<WindowNotice> Notices;
  std::string Text;  // typed, in UTF-8
  glm::vec2 MousePosition{0};
  float Wheel = 0;                  // notches; away from the user is positive
  glm::vec2 ScreenSize{1280, 720};  // in virtual pixels
};

}  // namespace vantor::engine
