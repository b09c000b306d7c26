#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Moves its object with a joint of its parent's model, as a hand moves with its arm. The object keeps its own rotation, so that
// what hangs from it stays upright.
class FollowJoint : public Behaviour {
 public:
  std::string Joint;

  void OnWake() override { restPosition = GetObject().GetLocalPosition(); }
  void OnLateUpdate() override;
  int GetExecutionOrder() const override { return 1; }  // after the animator

 private:
  glm::vec3 restPosition{0};

  FIELDS(FollowJoint, BASE(Behaviour), Joint)
};

}  // namespace vantor::realtimeoperations
