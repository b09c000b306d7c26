/*
 * Draws the bar in layers: the frame, the fill inside it, and moving arrows on top. Nothing is
 * kept between frames, because the arrows' position follows from the clock alone.
 */
#include "game/Features/RealTimeOperations/Bars/ProgressBarBehaviour.h"

#include "engine/Scene/Time.h"
#include "engine/Widgets/Styles.h"

namespace vantor::realtimeoperations {

// The target is tested first, so a bar whose target is gone or inactive is not laid out.
bool ProgressBarBehaviour::BeginLayout() { return Target && Target->IsActive() && WorldWidget::BeginLayout(); }

void ProgressBarBehaviour::Paint(DrawList& list) const {
  constexpr float rowGap = 2, frameWidth = 2.5f;
  const float rowsDown = static_cast<float>(Row) * (BarSize.y + rowGap);
  // Row 1 lies one bar height and one gap lower: with a height of 10 that is 12 pixels.
  const auto frame = Rect::Around({GetArea().Centre().x, GetArea().Max.y - BarSize.y / 2 - rowGap + rowsDown}, BarSize);
  list.Add(Styles::Box(Frame).On(frame));
  if (Value <= 0) return;

  auto fill = frame.Grown(-frameWidth);
  fill.Max.x = fill.Min.x + std::max(fill.Size().x * Value, fill.Size().y);  // at least a dot
  list.Add(Styles::Box(Fill).On(fill));
  if (Direction != ProgressbarDirection::NONE) PaintArrows(list, fill);
}

void ProgressBarBehaviour::PaintArrows(DrawList& list, const Rect& fill) const {
  constexpr float spacing = 11, pixelsPerSecond = 16, lineWidth = 1.8f;
  constexpr glm::vec4 colour(1, 1, 1, .8f);
  const float sign = Direction == ProgressbarDirection::RIGHT ? 1 : -1;
  // glm::mod rounds down, so the offset stays between 0 and the spacing for leftward arrows too:
  // -8 becomes 3.
  const auto offset = static_cast<float>(glm::mod<double>(sign * pixelsPerSecond * Time::Now(), spacing));
  const glm::vec2 half = fill.Size().y * glm::vec2(.18f, .3f);
  const float margin = fill.Size().y / 2, y = fill.Centre().y;
  for (float x = fill.Min.x + margin + offset; x < fill.Max.x - margin; x += spacing) {
    const float tip = x + sign * half.x, tail = x - sign * half.x;
    list.Add(LineShape{{{tail, y - half.y}, {tip, y}, {tail, y + half.y}}, lineWidth, colour});
  }
}

}  // namespace vantor::realtimeoperations
