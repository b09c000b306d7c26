#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"

namespace vantor::dressing {

// Turns its object in its own axes, also while play is paused.
class Rotate : public Behaviour {
 public:
  glm::vec3 Axis{0};  // degrees a second
  float Rate = 1;     // times as fast

  void OnUpdate() override {
    const auto turn = glm::radians(Axis * Rate * Time::UnscaledFrameTime());
    GetObject().SetLocalRotation(GetObject().GetLocalRotation() * glm::quat(turn));
  }
  FIELDS(Rotate, BASE(Behaviour), Axis, Rate)
};

}  // namespace vantor::dressing
