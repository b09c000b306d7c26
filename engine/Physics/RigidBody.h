#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Lets its object move on by itself. Nothing falls or bounces in this game.
class RigidBody : public Behaviour {
 public:
  glm::vec3 Velocity{0};     // units a second
  bool IsKinematic = false;  // only its owner moves the object

  void OnUpdate() override;
  FIELDS(RigidBody, BASE(Behaviour), Velocity, IsKinematic)
};

}  // namespace vantor::engine
