#pragma once
#include "engine/Graphics/Camera.h"

namespace vantor::camera {

// Owns a camera's field of view. Values refer to a 4:3 screen; on wider ones the vertical angle is slightly reduced.
class EasedZoomBehaviour : public Behaviour {
 public:
  float EaseFactor = 1;        // fraction of the remaining distance per second
  float FOVCorrection = .33f;  // 0 for none
  bool Static = false;
  Ref<Camera> Target;  // defaults to the camera on its own object
  float TargetFieldOfView = 0;

  float GetCurrentFieldOfView() const { return Target->FieldOfView * GetFOVCorrectionFactor(); }
  void SetCurrentFieldOfView(float fieldOfView) { Target->FieldOfView = fieldOfView / GetFOVCorrectionFactor(); }
  float GetFOVCorrectionFactor() const;

  void EaseToFieldOfView(float fieldOfView);
  void SetFieldOfView(float fieldOfView);  // without easing; the first call after an ease is ignored

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(EasedZoomBehaviour, BASE(Behaviour), EaseFactor, FOVCorrection, Static, Target)

 private:
  bool ignoreNextFoVChange = false;
};

}  // namespace vantor::camera
