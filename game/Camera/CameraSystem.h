#pragma once
#include "game/Camera/CameraControlBehaviour.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::hints {
struct HintDismissedData;
}

namespace vantor::camera {

// Links the HQ's camera to the game: it looks at what others ask for, and rests while an object is moved on the map.
// Its start tells that the HQ's scene has loaded.
class CameraSystem : public shell::EventManagerOperator {
 public:
  bool IsHq = true;  // then its start reports that the HQ's scene is loaded
  Ref<EasedMovementBehaviour> Camera;
  Ref<CameraControlBehaviour> CameraControl;

  void FocusWorldPosition(glm::vec3 target);  // eases sideways until the screen's centre shows it

  FIELDS(CameraSystem, BASE(EventManagerOperator), Camera, CameraControl, IsHq)

 protected:
  void Init() override;

 private:
  void StopPanning() { SetCameraMovement(false); }
  void AllowPanning() { SetCameraMovement(true); }
  void SetCameraMovement(bool allowed);
  void OnFocus(const core::GameEvent& event);  // a scene object or an entity's id
  void OnHintDismissed(const Ptr<hints::HintDismissedData>& hint);
  void Focus(const Ptr<SceneObject>& object, int entityId);
};

}  // namespace vantor::camera
