#pragma once
#include <glm/glm.hpp>

namespace vantor::engine {

// Implemented by widgets that respond to touches. Points are in virtual screen pixels.
class TouchTarget {
 public:
  virtual ~TouchTarget() = default;

  // Called for the touched widget and its ancestors. Returns true if the touch stopped a movement, and so presses nothing.
  virtual bool Halt() { return false; }

  virtual bool CanPress() const { return false; }
  virtual void OnPress(glm::vec2 point) {}
  virtual void OnRelease(bool isTap) {}  // isTap: released over the widget without dragging

  // Asked once a finger has moved a little, from the touched widget outwards; the first that wants the movement gets the finger.
  virtual bool CanDrag(glm::vec2 movement) const { return false; }
  virtual void OnDrag(glm::vec2 point, glm::vec2 movement) {}  // movement is since the last call
  virtual void OnDragEnd() {}
  // Asked if no widget wants the movement: true lets go of the finger, which then moves the scene.
  virtual bool LetDragThrough() { return false; }
};

}  // namespace vantor::engine
