/*
 * Places the children one after another along one axis and gives each the full extent across it.
 * Measure and Arrange ask the children in the same way, so the total length matches the places.
 */
#include "engine/Widgets/Stack.h"

namespace vantor::engine {

glm::vec2 Stack::Measure(glm::vec2 around) const {
  auto size = Widget::Measure(around);
  const int axis = GetAxis();
  const auto inner = GetInner();
  // Three children with a Padding of 5 and a Spacing of 12 add 10 + 24 = 34.
  size[axis] += 2 * Padding + Spacing * std::max<float>(0, static_cast<float>(inner.size()) - 1);
  glm::vec2 room = size;
  room[axis] = 0;
  for (const auto& widget : inner) size[axis] += widget->Measure(room)[axis];
  return size;
}

std::vector<Rect> Stack::Arrange() const {
  std::vector<Rect> rooms;
  const int axis = GetAxis();
  auto rest = GetArea();
  rest.Min[axis] += Padding;
  for (const auto& widget : GetInner()) {
    glm::vec2 room = rest.Size();
    room[axis] = 0;
    auto& own = rooms.emplace_back(rest);
    own.Max[axis] = own.Min[axis] + widget->Measure(room)[axis];
    rest.Min[axis] = own.Max[axis] + Spacing;
  }
  return rooms;
}

}  // namespace vantor::engine
