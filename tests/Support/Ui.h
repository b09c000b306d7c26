#pragma once
#include <source_location>

#include "engine/Input/RawInput.h"
#include "engine/Widgets/Widget.h"

namespace vantor::test {

// The line of the test that called, for failure messages.
using Caller = std::source_location;
std::string ToText(const Caller& caller);

// Plays with the screen as a person does: every call feeds touches and keys to the input and steps the frames that they take. Widgets are
// named by their object or the end of its path, "Dialog/Okay". A missing or unreachable widget fails the test.
struct Ui {
  static inline std::function<void()> AfterFrame;  // for servers that run alongside the game
  static inline std::function<void()> ShowFrame;   // set while someone is watching

  static Ptr<Widget> Find(std::string_view name, Caller caller = Caller::current());
  static std::vector<Ptr<Widget>> FindAll(std::string_view name);  // the items of a list share their name
  static bool IsShown(std::string_view name);
  static bool IsReachable(const Widget& widget);  // its centre is on the screen, and nothing covers it
  // The text of the label on that object, or of the first one below it.
  static std::string Text(std::string_view name, Caller caller = Caller::current());

  static void Tap(std::string_view name, Caller caller = Caller::current());
  static void Tap(const Widget& widget, Caller caller = Caller::current());
  static void Tap(glm::vec2 point);
  static bool AwaitNextTap(glm::vec2 point);  // takes a moment, and says so, if a tap there would still be too hasty
  static void Drag(std::string_view name, glm::vec2 movement);
  static void Drag(glm::vec2 from, glm::vec2 to, float seconds = .3f);
  static void TurnWheel(float notches);                            // in the middle of the screen
  static void Type(std::string_view name, std::string_view text);  // replaces the current text
  static void Press(std::string key);

  static void Step(float seconds = 1 / 30.f);
  static void Touch(TouchPhase phase, glm::vec2 point, int64_t finger = MouseFinger);  // one event and one frame
  static void SetScreen(glm::vec2 size);
};

}  // namespace vantor::test
