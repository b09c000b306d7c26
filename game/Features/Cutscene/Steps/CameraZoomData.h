#pragma once
#include "game/Camera/ChangeValueOnPinch.h"
#include "game/Features/Cutscene/Steps/CutsceneElement.h"

namespace vantor::cutscene {

// Zooms the camera as a pinch would.
class CameraZoomData : public CutsceneElement {
 public:
  float startZoomPercent = 0, endZoomPercent = 0;  // relative to the pinch's maximum
  FIELDS(CameraZoomData, BASE(CutsceneElement), startZoomPercent, endZoomPercent)

 private:
  void Load() override;
  void OnStepUpdate(float progress) override;

  Ref<camera::ChangeValueOnPinch> pinch;
};

}  // namespace vantor::cutscene
