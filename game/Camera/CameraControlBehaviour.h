#pragma once
#include "engine/Input/GestureRecognizer.h"
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

// Pans a camera with one finger: the ground stays under it, and letting go flings the camera. After a pinch, the remaining finger continues
// to pan.
class CameraControlBehaviour : public GestureRecognizer {
 public:
  float SwipeAcceleration = .015f;  // units per pixel per second of release speed
  Ref<EasedMovementBehaviour> Target;

  // The camera movement that takes the ground under one screen point to another.
  static glm::vec3 CalculatePositionDelta3D(glm::vec2 currentPosition, glm::vec2 startPosition);

  FIELDS(CameraControlBehaviour, BASE(GestureRecognizer), SwipeAcceleration, Target)

 protected:
  bool CanBegin(const std::vector<Finger>& fingers) const override { return fingers.size() == 1; }
  GestureResult Recognize(Gesture& gesture, const std::vector<Finger>& fingers) override;

 private:
  void Drag(glm::vec2 position);
  void MeasureVelocity(glm::vec2 position);
  void Swipe();

  Ref<Gesture> running;
  glm::vec2 lastDragPosition{0}, lastMeasuredPosition{0};
  glm::vec2 swipeVelocity{0};  // smoothed, in pixels per second
  double lastMeasuredAt = 0;
};

}  // namespace vantor::camera
