#pragma once
#include "engine/Graphics/Camera.h"
#include "game/Core/GameSystem.h"

namespace vantor::camera {

// Rests the scene while a window covers the whole screen: nothing of it is drawn, and its controls are gone until the window closes.
// The operation map has a camera and a way back of its own, so the camera rests for as long as it is open.
class FullScreenUiCameraSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

 private:
  void OnEnable();
  void OnDisable();
  void Switch(bool isResting);
  void OnRescueBaseLoadingFinished() { OnLoaded(true); }
  void OnRealTimeEventLoadingFinished() { OnLoaded(false); }
  void OnLoaded(bool rescueBase);
  void OnOperationMapOpened();
  void OnOperationMapClosed();

  Ref<Camera> camera;  // the resting one
  bool isRescueBase = true;
  bool isOperationMap = false;
};

}  // namespace vantor::camera
