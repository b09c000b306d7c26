#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// Lays out what is inside in cells of one size, line by line, and is as high as its lines.
class Grid : public Widget {
 public:
  glm::vec2 Cell{100};  // a width of 0: the columns share its own
  glm::vec2 Spacing{12};
  int Columns = 0;        // 0: as many as fit into its width
  int CellOffset = 0;     // cells left empty before the first widget
  int CellCount = 0;      // it has at least this many cells, with or without widgets
  bool FromLeft = false;  // a single line that is not full begins where a full one would, and is not centred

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
