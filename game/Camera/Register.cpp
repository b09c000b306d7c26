/*
 * Enters the camera behaviours and systems in the Types and Systems registries.
 */
#include "game/Camera/Register.h"

#include "game/Camera/AdjustCameraBoundsBehaviour.h"
#include "game/Camera/CameraConstraints.h"
#include "game/Camera/CameraMarkers.h"
#include "game/Camera/CameraShake.h"
#include "game/Camera/CameraSystem.h"
#include "game/Camera/FadeNearCamera.h"
#include "game/Camera/FocusOnPositioning.h"
#include "game/Camera/FullScreenUiCameraSystem.h"
#include "game/Camera/GestureMovers.h"
#include "game/Camera/PinchValueFollowers.h"
#include "game/Camera/ResetHqCameraPositionSystem.h"
#include "game/Camera/SceneStill.h"
#include "game/Camera/TiltBehaviours.h"
#include "game/Core/Systems.h"

namespace vantor::camera {

void Register() {
  // GestureMover and PinchValueFollower are left out because they are abstract: each has a pure
  // virtual method, so just their concrete subclasses can be created. CameraSystem belongs here
  // despite its name, since it is an EventManagerOperator with fields such as Camera and
  // CameraControl, not a GameSystem.
  Types::Register<AdjustCameraBoundsBehaviour, BorderFogBehaviour, BoundsVolume, CameraConstraintsFromGridBehaviour, CameraControlBehaviour,
                  CameraShake, CameraStartPositionBehaviour, CameraSystem, ChangeValueOnPinch, EasedMovementBehaviour, EasedZoomBehaviour,
                  EnsureObjectVisibilityBehaviour, FadeNearCamera, FixedCameraConstrainsBehaviour, FocusOnPositioning,
                  MoveOnDrag2DBehaviour, MoveOnDragBehaviour, MoveOnPinchBehaviour, MoveOnRotateBehaviour, MoveOnSwipeBehaviour,
                  MoveOnValueChangeBehaviour, RotateOnPinchBehaviour, RotateOnValueChangeBehaviour, RotationFromPositionBehaviour,
                  SceneStill, ZoomOnValueChangeBehaviour>();
  // FullScreenUiCameraSystem derives from GameSystem and gets its set-up through Init with a
  // configuration, so it is registered apart from the behaviours.
  Systems::Register<FullScreenUiCameraSystem, ResetHqCameraPositionSystem>();
}

}  // namespace vantor::camera
