#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Moves its object at a constant velocity. There is no gravity or collision response.
class RigidBody : public Behaviour {
 public:
  glm::vec3 Velocity{0};     // units per second
  bool IsKinematic = false;  // if set, the velocity is not applied

  void OnUpdate() override;
  FIELDS(RigidBody, BASE(Behaviour), Velocity, IsKinematic)
};

}  // namespace vantor::engine
