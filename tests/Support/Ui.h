#pragma once
#include <source_location>

#include "engine/Input/RawInput.h"
#include "engine/Widgets/Widget.h"

namespace vantor::test {

// The line of the test that called, for failure messages.
using Caller = std::source_location;
std::string ToText(const Caller& caller);

// Plays with the screen as a person does: every call feeds touches and keys to the input and steps the frames that they take.
// Widgets are named by their object or the end of its path, "Dialog/Okay". What isn't there, or can't be reached, fails.
struct Ui {
  static inline std::function<void()> AfterFrame;  // for what lives beside the game
  static inline std::function<void()> ShowFrame;   // while somebody watches

  static Ptr<Widget> Find(std::string_view name, Caller caller = Caller::current());
  static std::vector<Ptr<Widget>> FindAll(std::string_view name);  // the items of a list share their name
  static bool IsShown(std::string_view name);
  static std::string Text(std::string_view name, Caller caller = Caller::current());  // of the label there or the first below

  static void Tap(std::string_view name, Caller caller = Caller::current());
  static void Tap(const Widget& widget, Caller caller = Caller::current());
  static void Tap(glm::vec2 point);
  static void Drag(std::string_view name, glm::vec2 movement);
  static void Drag(glm::vec2 from, glm::vec2 to, float seconds = .3f);
  static void TurnWheel(float notches);                            // in the middle of the screen
  static void Type(std::string_view name, std::string_view text);  // in place of what stands there
  static void Press(std::string key);

  static void Step(float seconds = 1 / 30.f);
  static void Touch(TouchPhase phase, glm::vec2 point, int64_t finger = MouseFinger);  // one event and one frame
  static void SetScreen(glm::vec2 size);
};

}  // namespace vantor::test
