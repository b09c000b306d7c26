#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Turns a vehicle's water monitor, whose barrel points along +z, to a point above its target, and back to rest without one.
class MonitorAnimationBehaviour : public Behaviour {
 public:
  float rotationSpeed = 5;  // the fraction of the remaining turn made per second
  Ref<SceneObject> target;
  bool RotateMonitor = false;  // cleared when the aim is reached
  bool RotationFinished = false;

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(MonitorAnimationBehaviour, BASE(Behaviour), rotationSpeed)

 private:
  glm::quat baseRotation{1, 0, 0, 0};
};

}  // namespace vantor::realtimeoperations
