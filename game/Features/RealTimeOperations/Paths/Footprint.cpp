/*
 * Projects ground rectangles onto the directions of their sides to find how deeply two of them
 * overlap.
 */
#include "game/Features/RealTimeOperations/Paths/Footprint.h"

#include <algorithm>
#include <limits>

namespace vantor::realtimeoperations {

Footprint Footprint::OfBox(glm::vec3 centre, glm::vec3 forward, glm::vec3 size) {
  // A box that faces straight up or down has no direction on the ground and gets the world's z.
  const auto level = OnGround(forward);
  return {OnGround(centre), level == glm::vec2(0) ? glm::vec2(0, 1) : glm::normalize(level), size.x / 2, size.z / 2};
}

float Footprint::GetReachAlong(glm::vec2 axis) const {
  return HalfLength * std::abs(glm::dot(axis, Forward)) + HalfWidth * std::abs(glm::dot(axis, GetRight()));
}

// Two rectangles are apart exactly if the direction of one of their sides separates them.
float Footprint::GetOverlap(const Footprint& other) const {
  float least = std::numeric_limits<float>::max();
  for (const auto axis : {Forward, GetRight(), other.Forward, other.GetRight()}) {
    // Reaches of 2 and 1 with centres 2.5 apart along the axis overlap by .5.
    least = std::min(least, GetReachAlong(axis) + other.GetReachAlong(axis) - std::abs(glm::dot(axis, other.Centre - Centre)));
    if (least <= 0) return 0;
  }
  return least;
}

}  // namespace vantor::realtimeoperations
