#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"

namespace vantor::tutorial {

// Slides its object along the first street, again and again.
class StreetBuildingArrowBehaviour : public Behaviour {
 public:
  glm::vec3 startPosition{-34, 0, 42}, endPosition{-34, 0, 94};
  float frequence = 1.2f;  // seconds per run

  void OnUpdate() override {
    GetObject().SetPosition(glm::mix(startPosition, endPosition, static_cast<float>(glm::fract(Time::Now() / frequence))));
  }
  FIELDS(StreetBuildingArrowBehaviour, BASE(Behaviour), startPosition, endPosition, frequence)
};

}  // namespace vantor::tutorial
