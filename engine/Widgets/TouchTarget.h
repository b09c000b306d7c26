#pragma once
#include <glm/glm.hpp>

namespace vantor::engine {

// A widget that fingers can use implements this. Points are on the screen, in virtual pixels.
class TouchTarget {
 public:
  virtual ~TouchTarget() = default;

  virtual bool CanPress() const { return false; }
  virtual void OnPress(glm::vec2 point) {}
  virtual void OnRelease(bool isTap) {}  // a tap: lifted on it, and nothing was dragged

  // Asked once a finger has moved a little, from the touched widget outwards; the first that wants the movement gets the finger.
  virtual bool CanDrag(glm::vec2 movement) const { return false; }
  virtual void OnDrag(glm::vec2 point, glm::vec2 movement) {}  // since the last call
  virtual void OnDragEnd() {}
};

}  // namespace vantor::engine
