#pragma once
#include "engine/Widgets/Panel.h"

namespace vantor::engine {

ENUM(StackDirection, Down, Right);

// Lays out its children in a row or column and takes their total length. With a Style it paints a background that grows with them.
class Stack : public Panel {
 public:
  Stack() { Style = ""; }

  StackDirection Direction = StackDirection::Down;
  float Spacing = 12;
  float Padding = 0;  // before the first and after the last

  glm::vec2 Measure(glm::vec2 around) const override;
  std::vector<Rect> Arrange() const override;
  FIELDS(Stack, BASE(Panel), Direction, Spacing, Padding)

 private:
  int GetAxis() const { return Direction == StackDirection::Right ? 0 : 1; }
};

}  // namespace vantor::engine
