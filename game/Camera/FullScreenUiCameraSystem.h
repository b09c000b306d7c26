#pragma once
#include "engine/Graphics/Camera.h"
#include "game/Core/GameSystem.h"

namespace vantor::camera {

// Suspends the scene's camera and controls while a window covers the whole screen. The operation map has its own camera and its own way
// back, so the suspension lasts as long as the map is open.
class FullScreenUiCameraSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

 private:
  void OnEnable();
  void OnDisable();
  void Switch(bool rest);
  void OnRescueBaseLoadingFinished() { OnLoaded(true); }
  void OnRealTimeEventLoadingFinished() { OnLoaded(false); }
  void OnLoaded(bool rescueBase);
  void OnOperationMapOpened();
  void OnOperationMapClosed();

  Ref<Camera> camera;  // the suspended one
  bool isResting = false;
  bool isRescueBase = true;
  bool isOperationMap = false;
};

}  // namespace vantor::camera
