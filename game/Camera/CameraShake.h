#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::camera {

// Shakes the camera about its rest rotation, with a strength that dies away.
class CameraShake : public Behaviour {
 public:
  bool smooth = false;     // eases towards each rotation instead of jumping
  float smoothAmount = 5;  // per second
  float shakeAmount = 0;   // degrees
  float shakeDuration = 0;

  void ShakeCamera(float delay, float amount, float duration);  // adds to a running shake
  void ShakeCamera() { ShakeCamera(0, 0, 0); }
  bool IsRunning() const { return isRunning; }

  void OnDisable() override;
  FIELDS(CameraShake, BASE(Behaviour), smooth, smoothAmount, shakeAmount, shakeDuration)

 private:
  Routine Shake(float delay);
  void Step(float seconds);

  float startAmount = 0, startDuration = 0;
  bool isRunning = false;
  std::optional<glm::quat> initRotation;  // set while shaking
};

}  // namespace vantor::camera
