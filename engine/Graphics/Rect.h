#pragma once
#include <glm/glm.hpp>

namespace vantor::engine {

// A rectangle on the screen, in virtual pixels from its upper left corner.
struct Rect {
  glm::vec2 Min{0};
  glm::vec2 Max{0};

  static Rect Around(glm::vec2 centre, glm::vec2 size) { return {centre - size / 2.f, centre + size / 2.f}; }

  glm::vec2 Size() const { return Max - Min; }
  glm::vec2 Centre() const { return (Min + Max) / 2.f; }
  bool Contains(glm::vec2 point) const { return point.x >= Min.x && point.y >= Min.y && point.x < Max.x && point.y < Max.y; }
  Rect Grown(float by) const { return {Min - by, Max + by}; }
  Rect Moved(glm::vec2 by) const { return {Min + by, Max + by}; }
  Rect Cut(const Rect& other) const { return {glm::max(Min, other.Min), glm::max(glm::max(Min, other.Min), glm::min(Max, other.Max))}; }
  bool operator==(const Rect&) const = default;
};

// Layouts count in virtual pixels: 1280 × 720 fit into every window, and the rest of a wider or higher one is extra room.
inline float VirtualPixelSize(glm::vec2 window) { return glm::min(window.x / 1280, window.y / 720); }
inline glm::vec2 VirtualSize(glm::vec2 window) { return window / VirtualPixelSize(window); }

}  // namespace vantor::engine
