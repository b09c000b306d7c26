#pragma once
#include "engine/Input/Gesture.h"
#include "game/Core/Vectors.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::positioning {

// Drags what is being placed over the HQ map, tile by tile: a construction or the end of a street. In removal mode it marks streets
// instead. Its object has the recogniser for drags.
class GridDrag : public shell::EventManagerOperator {
 public:
  float ScreenBorderSize = .1f;  // a fraction of the screen; nothing is dragged closer to the edge

  void OnDrag(const Ptr<Gesture>& gesture);
  void OnUpdate() override;
  FIELDS(GridDrag, BASE(EventManagerOperator), ScreenBorderSize, OnDrag)

 private:
  static bool IsUsed();
  static std::optional<glm::vec3> FindGround(glm::vec2 point);
  void Follow(glm::vec2 point);
  void Move(Vector2I offset);  // from where the drag began
  void MarkStreet(glm::vec2 point);

  Ptr<Gesture> running;  // the drag in progress, if it began on the ground
  glm::vec3 dragOrigin{0};
  Vector2I lastMove, lastMoveX4;  // of this drag
  int markedStreet = 0;           // the last one of this drag
};

}  // namespace vantor::positioning
