#include "game/Camera/Register.h"

#include "game/Camera/AdjustCameraBoundsBehaviour.h"
#include "game/Camera/CameraConstraints.h"
#include "game/Camera/CameraMarkers.h"
#include "game/Camera/CameraSystem.h"
#include "game/Camera/FocusOnPositioning.h"
#include "game/Camera/FullScreenUiCameraSystem.h"
#include "game/Camera/GestureMovers.h"
#include "game/Camera/PinchValueFollowers.h"
#include "game/Camera/ResetHqCameraPositionSystem.h"
#include "game/Camera/TiltBehaviours.h"
#include "game/Shell/Systems.h"

namespace vantor::camera {

void Register() {
  Types::Register<AdjustCameraBoundsBehaviour>();
  Types::Register<BorderFogBehaviour>();
  Types::Register<BoundsVolume>();
  Types::Register<CameraConstraintsFromGridBehaviour>();
  Types::Register<CameraControlBehaviour>();
  Types::Register<CameraStartPositionBehaviour>();
  Types::Register<CameraSystem>();
  Types::Register<ChangeValueOnPinch>();
  Types::Register<EasedMovementBehaviour>();
  Types::Register<EasedZoomBehaviour>();
  Types::Register<EnsureObjectVisibilityBehaviour>();
  Types::Register<FixedCameraConstrainsBehaviour>();
  Types::Register<FocusOnPositioning>();
  Types::Register<MoveOnDrag2DBehaviour>();
  Types::Register<MoveOnDragBehaviour>();
  Types::Register<MoveOnPinchBehaviour>();
  Types::Register<MoveOnRotateBehaviour>();
  Types::Register<MoveOnSwipeBehaviour>();
  Types::Register<MoveOnValueChangeBehaviour>();
  Types::Register<RotateOnPinchBehaviour>();
  Types::Register<RotateOnValueChangeBehaviour>();
  Types::Register<RotationFromPositionBehaviour>();
  Types::Register<ZoomOnValueChangeBehaviour>();
  shell::Systems::Register<FullScreenUiCameraSystem>();
  shell::Systems::Register<ResetHqCameraPositionSystem>();
}

}  // namespace vantor::camera
