#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"

namespace vantor::dressing {

// Rotates its object around its local axes, even during a pause.
class Rotate : public Behaviour {
 public:
  glm::vec3 Axis{0};  // degrees per second
  float Rate = 1;     // speed multiplier

  void OnUpdate() override {
    const auto turn = glm::radians(Axis * Rate * Time::UnscaledFrameTime());
    GetObject().SetLocalRotation(GetObject().GetLocalRotation() * glm::quat(turn));
  }
  FIELDS(Rotate, BASE(Behaviour), Axis, Rate)
};

}  // namespace vantor::dressing
