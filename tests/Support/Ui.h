#pragma once
#include "engine/Widgets/Label.h"

namespace vantor::test {

// Plays with the widgets on the screen as a finger does: every call steps the frames that it takes.
struct Ui {
  static Ptr<Widget> Find(std::string_view name);  // by its object's name or the end of its path: "Dialog/Okay"; fails if there is none
  static void Tap(std::string_view name);
  static void Tap(glm::vec2 point);
  static std::string Text(std::string_view name);  // of the label there or the first below
};

}  // namespace vantor::test
