#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::operations {

// Makes a widget sway around its position, starting at a random phase.
class WaveAnimation : public Behaviour {
 public:
  glm::vec3 frequency{0, 1, 0};  // cycles per second
  glm::vec3 amplitude{0, 1, 0};  // pixels

  void OnWake() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnUpdate() override;
  FIELDS(WaveAnimation, BASE(Behaviour), frequency, amplitude)

 private:
  glm::vec3 progress{0};  // from 0 to 1
  glm::vec3 startPosition{0};
};

}  // namespace vantor::operations
