#pragma once
#include "engine/Graphics/Camera.h"

namespace vantor::camera {

// Owns a camera's field of view. It counts as on a 4:3 screen: on wider ones the camera really sees a little less height.
class EasedZoomBehaviour : public Behaviour {
 public:
  float EaseFactor = 1;        // part of the way, a second
  float FOVCorrection = .33f;  // 0 for none
  bool Static = false;
  Ref<Camera> Target;  // its own object's where none is given
  float TargetFieldOfView = 0;

  float GetCurrentFieldOfView() const { return Target->FieldOfView * GetFOVCorrectionFactor(); }
  void SetCurrentFieldOfView(float fieldOfView) { Target->FieldOfView = fieldOfView / GetFOVCorrectionFactor(); }
  float GetFOVCorrectionFactor() const;

  void EaseToFieldOfView(float fieldOfView);
  void SetFieldOfView(float fieldOfView);  // at once; the first one after an ease is ignored

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(EasedZoomBehaviour, BASE(Behaviour), EaseFactor, FOVCorrection, Static, Target)

 private:
  bool ignoreNextFoVChange = false;
};

}  // namespace vantor::camera
