/*
 * Moves a larger child behind a fixed area, by finger or from code. A drag shifts the offset at
 * once and collects the movement in dragged, which OnUpdate turns into a speed. After the release
 * OnUpdate coasts with that speed and pulls the offset back between 0 and GetLimit. Arrange places
 * the child from the offset.
 */
#include "engine/Widgets/ScrollView.h"

#include "engine/Scene/Time.h"
#include "engine/Widgets/Styles.h"

namespace vantor::engine {

ScrollView::ScrollView() {
  Style = "";
  Clip = true;
}

glm::vec2 ScrollView::GetContentSize() const {
  const auto inner = GetInner();
  return inner.empty() ? glm::vec2(0) : inner.front()->Measure(GetArea().Size());
}

// A child 500 high in an area 300 high gives 200. A direction that is switched off gets 0, which
// also holds its offset at 0 wherever it is clamped.
glm::vec2 ScrollView::GetLimit() const { return glm::max(GetContentSize() - GetArea().Size(), 0.f) * glm::vec2(Horizontal, Vertical); }

std::vector<Rect> ScrollView::Arrange() const {
  const auto corner = GetArea().Min - offset;
  return {{corner, corner + GetArea().Size() + GetLimit()}};
}

void ScrollView::SetOffset(glm::vec2 newOffset) {
  offset = glm::clamp(newOffset, glm::vec2(0), GetLimit());
  speed = {0, 0};
}

glm::vec2 ScrollView::GetNormalizedPosition() const {
  // The divisor of at least 1 avoids 0 / 0 when the content fits; the position is then 0 in x and
  // 1 in y.
  const auto part = glm::clamp(offset / glm::max(GetLimit(), 1.f), 0.f, 1.f);
  return {part.x, 1 - part.y};
}

void ScrollView::SetNormalizedPosition(glm::vec2 position) { SetOffset(glm::vec2(position.x, 1 - position.y) * GetLimit()); }

void ScrollView::Reveal(const Rect& area) {
  // Both areas are on screen: with a view from 0 to 300, an area from 350 to 400 adds 100 to the
  // offset.
  const auto before = glm::max(GetArea().Min - area.Min, 0.f), after = glm::max(area.Max - GetArea().Max, 0.f);
  SetOffset(offset - before + after);
}

// --- Movement

bool ScrollView::Halt() {
  constexpr float slow = 60;  // pixels per second, at which a tap still hits what it is aimed at
  // The speed is cleared in either case, but a slow list returns false, so the touch can still
  // press something.
  return glm::length(std::exchange(speed, {0, 0})) > slow;
}

bool ScrollView::CanDrag(glm::vec2 movement) const {
  if (IsHeld) return false;
  const auto limit = GetLimit();
  return std::abs(movement.x) > std::abs(movement.y) ? limit.x > 0 : limit.y > 0;
}

void ScrollView::OnDrag(glm::vec2 point, glm::vec2 movement) {
  if (!std::exchange(isDragged, true)) DragBegan();
  // Converting both points and subtracting them gives the movement in the widget's own units.
  const auto moved = (FromScreen(point) - FromScreen(point - movement)) * glm::vec2(Horizontal, Vertical);
  const auto limit = GetLimit();
  for (int axis = 0; axis < 2; ++axis)
    offset[axis] -= moved[axis] * (offset[axis] < 0 || offset[axis] > limit[axis] ? .4f : 1);  // drags with resistance beyond the ends
  dragged += moved;
}

void ScrollView::OnDragEnd() {
  isDragged = false;
  DragEnded();
}

// Uses real time, because windows must work while the game is paused.
void ScrollView::OnUpdate() {
  const float seconds = Time::UnscaledFrameTime();
  if (seconds <= 0) return;
  if (isDragged) {
    // Each frame counts for 60%, which evens out jerks. A finger that rests before the release
    // cuts the speed to 40% per frame, so the list isn't flung.
    speed = glm::mix(speed, -std::exchange(dragged, {0, 0}) / seconds, .6f);
    return;
  }
  offset += speed * seconds;
  // The exponentials take the frame time, so the slowdown doesn't depend on the frame rate.
  speed *= std::exp(-3.5f * seconds);
  const auto end = glm::clamp(offset, glm::vec2(0), GetLimit());
  for (int axis = 0; axis < 2; ++axis) {
    if (offset[axis] != end[axis]) speed[axis] *= std::exp(-20 * seconds);
    offset[axis] = glm::mix(offset[axis], end[axis], 1 - std::exp(-12 * seconds));
    // The pull only approaches the end, so the last half pixel is skipped.
    if (std::abs(offset[axis] - end[axis]) < .5f) offset[axis] = end[axis];
    if (std::abs(speed[axis]) < 5) speed[axis] = 0;
  }
}

// A slim scroll bar.
void ScrollView::PaintOver(DrawList& list) const {
  const auto limit = GetLimit(), view = GetArea().Size();
  for (int axis = 0; axis < 2; ++axis) {
    if (limit[axis] <= 0) continue;
    // The bar shows the visible share: a view of 300 with a limit of 300 gives 150.
    const float length = std::max(view[axis] * view[axis] / (view[axis] + limit[axis]), 40.f);
    const float start = (view[axis] - length) * std::clamp(offset[axis] / limit[axis], 0.f, 1.f);
    Rect bar = GetArea();
    bar.Min[axis] += start;
    bar.Max[axis] = bar.Min[axis] + length;
    bar.Min[1 - axis] = bar.Max[1 - axis] - 6;
    list.Add(BoxShape{.Area = bar, .Top = Styles::Colour("scrollbar"), .Bottom = Styles::Colour("scrollbar"), .Radius = 3});
  }
}

}  // namespace vantor::engine
