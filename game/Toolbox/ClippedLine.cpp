#include "game/Toolbox/ClippedLine.h"

#include <algorithm>

namespace vantor::toolbox {

bool SegmentRectIntersection(const engine::Rect& bounds, glm::vec2& from, glm::vec2& to) {
  const auto way = to - from;
  float enter = 0, leave = 1;
  for (int axis = 0; axis < 2; ++axis) {
    const float toMin = bounds.Min[axis] - from[axis], toMax = bounds.Max[axis] - from[axis];
    if (way[axis] == 0) {
      if (toMin > 0 || toMax < 0) return false;
      continue;
    }
    enter = std::max(enter, std::min(toMin / way[axis], toMax / way[axis]));
    leave = std::min(leave, std::max(toMin / way[axis], toMax / way[axis]));
  }
  if (enter > leave) return false;
  to = from + way * leave;
  from += way * enter;
  return true;
}

}  // namespace vantor::toolbox
