#pragma once
#include "engine/Input/Gesture.h"
#include "game/Camera/CameraControlBehaviour.h"
#include "game/Camera/TutorialReports.h"

namespace vantor::camera {

// Moves a camera in response to the gestures of its object's recogniser.
class GestureMover : public Behaviour {
 public:
  bool EaseMovement = true;  // after a swipe or a turn of the wheel; the camera always keeps up with moving fingers
  float MovementSpeed = 1;
  Ref<EasedMovementBehaviour> Target;

  void OnGesture(const Ptr<Gesture>& gesture) {
    if (!IsEnabled() || !Target || !Target->IsEnabled()) return;  // the HQ's camera rests while the operation map is open
    const auto movement = CalculateDelta(*gesture);
    Target->MoveBy(movement, EaseMovement && gesture->Phase == GesturePhase::Ended);
    OnMoved(movement);
    if (gesture->Phase == GesturePhase::Ended) Target->ClampToSoftBounds();
  }

  FIELDS(GestureMover, BASE(Behaviour), EaseMovement, MovementSpeed, Target)

 protected:
  virtual glm::vec3 CalculateDelta(const Gesture& gesture) const = 0;
  virtual void OnMoved(glm::vec3 movement) {}
};

// The ground stays under the finger.
class MoveOnDragBehaviour : public GestureMover {
 public:
  MoveOnDragBehaviour() { EaseMovement = false; }
  FIELDS(MoveOnDragBehaviour, BASE(GestureMover), KEY(OnGesture, "OnDrag"))

 protected:
  glm::vec3 CalculateDelta(const Gesture& drag) const override {
    return CameraControlBehaviour::CalculatePositionDelta3D(drag.Position, drag.Position - drag.DeltaMove);
  }
  void OnMoved(glm::vec3 movement) override { TutorialReports::Scrolled(movement); }
};

// For a camera that looks along z at a flat map.
class MoveOnDrag2DBehaviour : public MoveOnDragBehaviour {
 public:
  FIELDS(MoveOnDrag2DBehaviour, BASE(MoveOnDragBehaviour))

 protected:
  glm::vec3 CalculateDelta(const Gesture& drag) const override { return glm::vec3(-drag.DeltaMove.x, drag.DeltaMove.y, 0) * MovementSpeed; }
};

// Zooms along an axis, and stops at the highest and the lowest point instead of going on sideways.
class MoveOnPinchBehaviour : public GestureMover {
 public:
  glm::vec3 MovementAxis{0, 1, 0};
  FIELDS(MoveOnPinchBehaviour, BASE(GestureMover), MovementAxis, KEY(OnGesture, "OnPinch"))

 protected:
  glm::vec3 CalculateDelta(const Gesture& pinch) const override {
    const auto movement = Target->TurnToHeading(MovementAxis * pinch.Delta * MovementSpeed);
    if (movement.y == 0) return movement;
    const auto position = Target->GetTargetPosition();
    return movement * ((Target->ClampPosition(position + movement, Target->HardBounds).y - position.y) / movement.y);
  }
};

class MoveOnSwipeBehaviour : public GestureMover {
 public:
  FIELDS(MoveOnSwipeBehaviour, BASE(GestureMover), KEY(OnGesture, "OnSwipe"))

 protected:
  glm::vec3 CalculateDelta(const Gesture& swipe) const override {
    const auto direction = glm::normalize(swipe.GetMove());
    return Target->TurnToHeading(glm::vec3(direction.x, 0, -direction.y) * swipe.Velocity * MovementSpeed);
  }
};

}  // namespace vantor::camera
