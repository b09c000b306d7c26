#pragma once
#include "engine/Input/Gesture.h"
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

// Zooms by moving a camera along an axis while the fingers on its object's recogniser pinch.
class MoveOnPinchBehaviour : public Behaviour {
 public:
  bool EaseMovement = true;
  glm::vec3 MovementAxis{0, 1, 0};
  float MovementSpeed = 1;
  Ref<EasedMovementBehaviour> Target;

  void OnPinch(const Ptr<Gesture>& pinch) {
    if (!IsEnabled() || !Target) return;
    Target->MoveBy(Target->TurnToHeading(MovementAxis * pinch->Delta * MovementSpeed), EaseMovement);
    if (pinch->Phase == GesturePhase::Ended) Target->ClampToSoftBounds();
  }

  FIELDS(MoveOnPinchBehaviour, BASE(Behaviour), EaseMovement, MovementAxis, MovementSpeed, Target, OnPinch)
};

}  // namespace vantor::camera
