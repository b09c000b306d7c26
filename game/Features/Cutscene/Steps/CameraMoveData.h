#pragma once
#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Features/Cutscene/Steps/CutsceneElement.h"

namespace vantor::cutscene {

// Moves the camera from looking at one marker to looking at another.
class CameraMoveData : public CutsceneElement {
 public:
  std::string cameraStartPositionName, cameraEndPositionName;
  FIELDS(CameraMoveData, BASE(CutsceneElement), cameraStartPositionName, cameraEndPositionName)

 private:
  void Load() override;
  void OnStepUpdate(float progress) override;

  Ref<camera::EasedMovementBehaviour> mover;  // null if the step cannot play
  glm::vec3 startPosition{0}, endPosition{0};
};

}  // namespace vantor::cutscene
