/*
 * Computes the grid's size and the place of each cell from its width, cell size and spacing.
 * Measure and GetCellArea must agree on columns and lines, so both rely on GetColumns and
 * LengthOfCells.
 */
#include "engine/Widgets/Grid.h"

namespace vantor::engine {

// The last cell has no spacing after it: 3 cells of 100 with 12 between them take 324.
static float LengthOfCells(float cell, float spacing, int count) { return count > 0 ? count * (cell + spacing) - spacing : 0; }

int Grid::GetColumns(float width) const {
  // The added spacing makes up for the one the last cell lacks: a width of 436 gives 448 / 112 = 4
  // columns.
  return Columns > 0 ? Columns : std::max(1, static_cast<int>((width + Spacing.x) / (Cell.x + Spacing.x)));
}

int Grid::GetCellCount() const { return std::max(CellCount, CellOffset + static_cast<int>(GetInner().size())); }

// With a fixed number of columns they determine the width; otherwise the width determines the columns.
glm::vec2 Grid::Measure(glm::vec2 around) const {
  auto size = Widget::Measure(around);
  const int columns = GetColumns(size.x), lines = (GetCellCount() + columns - 1) / columns;
  if (Columns > 0 && Cell.x > 0) size.x += LengthOfCells(Cell.x, Spacing.x, columns);
  size.y += LengthOfCells(Cell.y, Spacing.y, lines);
  return size;
}

Rect Grid::GetCellArea(int index, int cellCount) const {
  const int columns = GetColumns();
  const float width = GetArea().Size().x;
  const glm::vec2 cell{Cell.x > 0 ? Cell.x : (width + Spacing.x) / columns - Spacing.x, Cell.y};
  // Only a single row can be shorter than the columns: 2 cells of 100 in a width of 324 use 212
  // and start at 56.
  const float used = LengthOfCells(cell.x, Spacing.x, FromLeft ? columns : std::clamp(cellCount, 1, columns));
  const auto corner = GetArea().Min + glm::vec2((width - used) / 2, 0) + glm::vec2(index % columns, index / columns) * (cell + Spacing);
  return {corner, corner + cell};
}

std::vector<Rect> Grid::Arrange() const {
  const int end = CellOffset + static_cast<int>(GetInner().size()), cellCount = std::max(CellCount, end);
  std::vector<Rect> rooms;
  for (int index = CellOffset; index < end; ++index) rooms.push_back(GetCellArea(index, cellCount));
  return rooms;
}

}  // namespace vantor::engine
