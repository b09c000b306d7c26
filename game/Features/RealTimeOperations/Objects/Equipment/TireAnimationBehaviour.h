#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Turns a vehicle's steering wheels into the direction in which they move, and rolls all wheels. A wheel's axle is its x axis.
class TireAnimationBehaviour : public Behaviour {
 public:
  struct Wheel : Object {
    Ref<SceneObject> WheelObject;
    bool SteeringWheel = true;

    float distanceToRotationFactor = 0;  // degrees per metre
    glm::vec3 oldSteerPosition{0}, oldRotatePosition{0};
    glm::quat restRotation{1, 0, 0, 0};
    float steering = 0, roll = 0;  // degrees
    FIELDS(Wheel, WheelObject, SteeringWheel)
  };

  std::vector<Wheel> Wheels;

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(TireAnimationBehaviour, BASE(Behaviour), Wheels)

 private:
  void Steer(Wheel& wheel) const;
  void Roll(Wheel& wheel) const;

  glm::vec3 oldPosition{0};
};

}  // namespace vantor::realtimeoperations
