#pragma once
#include "engine/Graphics/Camera.h"
#include "engine/Widgets/Widgets.h"
#include "game/Camera/GestureMovers.h"

namespace vantor::operations {

// Drags the camera on its object so that the map stays under the finger, whatever the screen's format.
class MapDragBehaviour : public camera::MoveOnDrag2DBehaviour {
 public:
  FIELDS(MapDragBehaviour, BASE(camera::MoveOnDrag2DBehaviour))

 protected:
  glm::vec3 CalculateDelta(const Gesture& drag) const override {
    const float unitsPerPixel = GetObject().Get<Camera>()->OrthographicHeight / Widgets::GetScreenSize().y;
    return MoveOnDrag2DBehaviour::CalculateDelta(drag) * unitsPerPixel;
  }
};

}  // namespace vantor::operations
