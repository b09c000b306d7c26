#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

ENUM(StackDirection, Down, Right);

// Lays out what is inside one after another, and is as long as all of it.
class Stack : public Widget {
 public:
  StackDirection Direction = StackDirection::Down;
  float Spacing = 12;
  float Padding = 0;  // before the first and after the last

  glm::vec2 Measure(glm::vec2 around) const override;
  std::vector<Rect> Arrange() const override;
  FIELDS(Stack, BASE(Widget), Direction, Spacing, Padding)

 private:
  int GetAxis() const { return Direction == StackDirection::Right ? 0 : 1; }
};

}  // namespace vantor::engine
