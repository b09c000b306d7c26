#pragma once
#include "engine/Core/Geometry.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::camera {

// A box that confines a camera. It is not a collider, so rays pass through it.
class BoundsVolume : public Behaviour {
 public:
  glm::vec3 Size{1};

  Bounds GetBounds() const { return Bounds::Around(GetObject().GetPosition(), Size); }
  FIELDS(BoundsVolume, BASE(Behaviour), Size)
};

}  // namespace vantor::camera
