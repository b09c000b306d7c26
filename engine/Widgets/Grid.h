#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Lays out its children in rows of equal cells. Its height follows from the rows.
class Grid : public Widget {
 public:
  glm::vec2 Cell{100};  // with a width of 0, the columns share the grid's width
  glm::vec2 Spacing{12};
  int Columns = 0;        // 0: as many as fit into its width
  int CellOffset = 0;     // cells left empty before the first widget
  int CellCount = 0;      // the minimum number of cells, filled or not
  bool FromLeft = false;  // aligns a single incomplete row to the left instead of centring it

  int GetColumns() const { return GetColumns(GetArea().Size().x); }
  Rect GetCellArea(int index) const { return GetCellArea(index, GetCellCount()); }

  glm::vec2 Measure(glm::vec2 around) const override;
  std::vector<Rect> Arrange() const override;
  FIELDS(Grid, BASE(Widget), Cell, Spacing, Columns, CellOffset, CellCount, FromLeft)

 private:
  int GetColumns(float width) const;
  int GetCellCount() const;
  Rect GetCellArea(int index, int cellCount) const;
};

}  // namespace vantor::engine
