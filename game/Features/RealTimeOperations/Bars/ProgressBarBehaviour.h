#pragma once
#include "engine/Widgets/WorldWidget.h"
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"

namespace vantor::realtimeoperations {

// Paints a bar over its target: a frame, the fill, and arrows that run along the fill.
class ProgressBarBehaviour : public WorldWidget {
 public:
  glm::vec2 BarSize{0};  // the bar lies at the lower edge of the widget, below the status icons that share its place
  std::string Frame;     // a style name

  std::string Fill;  // a style name
  float Value = 0;
  int Row = 0;
  ProgressbarDirection Direction = ProgressbarDirection::NONE;

  bool BeginLayout() override;
  void Paint(DrawList& list) const override;
  FIELDS(ProgressBarBehaviour, BASE(WorldWidget), BarSize, Frame)

 private:
  void PaintArrows(DrawList& list, const Rect& fill) const;
};

}  // namespace vantor::realtimeoperations
