#include "game/Camera/Register.h"

#include "game/Camera/CameraSystem.h"
#include "game/Camera/FullScreenUiCameraSystem.h"
#include "game/Camera/MoveOnPinchBehaviour.h"
#include "game/Camera/ResetHqCameraPositionSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::camera {

void Register() {
  Types::Register<BoundsVolume>();
  Types::Register<CameraControlBehaviour>();
  Types::Register<CameraSystem>();
  Types::Register<EasedMovementBehaviour>();
  Types::Register<MoveOnPinchBehaviour>();
  shell::Systems::Register<FullScreenUiCameraSystem>();
  shell::Systems::Register<ResetHqCameraPositionSystem>();
}

}  // namespace vantor::camera
