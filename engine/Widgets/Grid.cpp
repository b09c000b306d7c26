#include "engine/Widgets/Grid.h"

namespace vantor::engine {

int Grid::GetColumns(float width) const {
  return Columns > 0 ? Columns : std::max(1, static_cast<int>((width + Spacing.x) / (Cell.x + Spacing.x)));
}

// With a number of columns it is as wide as they are; otherwise its width says how many there are.
glm::vec2 Grid::Measure(glm::vec2 around) const {
  auto size = Widget::Measure(around);
  const int columns = GetColumns(size.x), lines = (CellOffset + static_cast<int>(GetInner().size()) + columns - 1) / columns;
  const auto length = [](float cell, float spacing, int count) { return count > 0 ? count * (cell + spacing) - spacing : 0; };
  if (Columns > 0) size.x += length(Cell.x, Spacing.x, columns);
  size.y += length(Cell.y, Spacing.y, lines);
  return size;
}

std::vector<Rect> Grid::Arrange() const {
  const int count = CellOffset + static_cast<int>(GetInner().size()), columns = GetColumns(GetArea().Size().x);
  const float used = (FromLeft ? columns : std::clamp(count, 1, columns)) * (Cell.x + Spacing.x) - Spacing.x;
  const auto start = GetArea().Min + glm::vec2((GetArea().Size().x - used) / 2, 0);
  std::vector<Rect> rooms;
  for (int i = CellOffset; i < count; ++i) {
    const auto corner = start + glm::vec2(i % columns, i / columns) * (Cell + Spacing);
    rooms.push_back({corner, corner + Cell});
  }
  return rooms;
}

}  // namespace vantor::engine
