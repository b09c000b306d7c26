#pragma once
#include "game/Camera/CameraControlBehaviour.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::hints {
struct HintDismissedData;
}

namespace vantor::camera {

// Connects the HQ's camera to the game: it focuses on request, and is disabled while an object is dragged on the map.
class CameraSystem : public shell::EventManagerOperator {
 public:
  bool IsHq = true;  // if set, its start reports that the HQ's scene has loaded
  Ref<EasedMovementBehaviour> Camera;
  Ref<CameraControlBehaviour> CameraControl;

  void FocusWorldPosition(glm::vec3 target);  // pans smoothly until the target is centred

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
