#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Holds a vehicle's models. A path may reverse the vehicle's heading from one frame to the next; the body swings round instead.
class VehicleBody : public Behaviour {
 public:
  float TurnSpeed = 240;    // degrees per second
  bool StaysLevel = false;  // while the vehicle climbs or sinks

  void OnStart() override;
  void OnLateUpdate() override;
  FIELDS(VehicleBody, BASE(Behaviour), TurnSpeed, StaysLevel)

 private:
  float heading = 0;  // degrees
  glm::vec3 oldPosition{0};
};

}  // namespace vantor::realtimeoperations
