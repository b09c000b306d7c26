/*
 * Each frame this pushes the lines of a grid in the object's local plane, then four thicker ones
 * as its outline.
 */
#include "game/Toolbox/GridLines.h"

namespace vantor::toolbox {

void GridLines::OnDraw(Frame& frame) const {
  const auto draw = [&](glm::vec2 from, glm::vec2 to, float width) {
    const auto& place = GetObject().GetMatrix();
    frame.Lines.push_back({.From = place * glm::vec4(from, 0, 1),
                           .To = place * glm::vec4(to, 0, 1),
                           .Width = width,
                           .Colour = Color,
                           .Layers = 1u << GetObject().GetLayer()});
  };
  const auto [width, height] = std::pair(GridSize.x, GridSize.y);
  // Both ends count, so a height of 10 gives 11 lines. A height of 2.5 gives lines at 0, 1 and 2.
  for (int y = 0; y <= int(height); ++y) draw({0, y}, {width, y}, Thickness);
  for (int x = 0; x <= int(width); ++x) draw({x, 0}, {x, height}, Thickness);
  // The first corner is repeated to close the loop.
  const glm::vec2 corners[] = {{0, 0}, {width, 0}, {width, height}, {0, height}, {0, 0}};
  for (size_t i = 0; i < 4; ++i) draw(corners[i], corners[i + 1], OutlineThickness);
}

}  // namespace vantor::toolbox
