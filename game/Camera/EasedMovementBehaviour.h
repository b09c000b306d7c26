#pragma once
#include "engine/Graphics/Camera.h"
#include "game/Camera/BoundsVolume.h"

namespace vantor::camera {

// Owns a camera's position, which can be set directly or eased towards a target. The position always stays in the hard box; the end of a
// drag or swipe pulls the target into the soft one.
class EasedMovementBehaviour : public Behaviour {
 public:
  float EaseFactor = 1;  // the rate of the exponential ease, per second
  Ref<BoundsVolume> HardBounds, SoftBounds;
  bool IgnoreBoundsY = false;
  bool IgnoreFovOffset = false;  // otherwise the boxes widen as the camera zooms in
  bool Static = false;           // frozen, for example while a ring menu is open
  bool StartBottomLeft = false;  // for a flat map
  Ref<SceneObject> Target;       // the object to move; defaults to its own

  static Ptr<EasedMovementBehaviour> FindMain();  // the main camera's, even while a full-screen window has disabled it

  glm::vec3 GetCurrentPosition() const { return Target->GetPosition(); }
  glm::vec3 GetTargetPosition() const { return targetPosition; }
  glm::vec3 GetStartPosition() const { return startPosition; }  // as placed in the scene
  void SetCurrentPosition(glm::vec3 position);
  void SetTargetPosition(glm::vec3 position);

  void SetPosition(glm::vec3 position);  // without easing
  void EaseToPosition(glm::vec3 position);
  void EaseToPositionWithDelay(glm::vec3 position, float delay) { StartRoutine(EaseLater(position, delay)); }
  void MoveBy(glm::vec3 movement, bool ease);  // an eased movement adds to the one that is still under way
  void ClampToSoftBounds() { SetTargetPosition(ClampPosition(targetPosition, SoftBounds)); }
  glm::vec3 ClampPosition(glm::vec3 position, const Ref<BoundsVolume>& box) const;
  // Converts a movement in the screen plane to one over the ground, along the camera's heading.
  glm::vec3 TurnToHeading(glm::vec3 movement) const;

  void OnWake() override;
  void OnStart() override;
  void OnUpdate() override;
  FIELDS(EasedMovementBehaviour, BASE(Behaviour), EaseFactor, HardBounds, SoftBounds, IgnoreBoundsY, IgnoreFovOffset, Static,
         StartBottomLeft, Target)

 private:
  Routine EaseLater(glm::vec3 position, float delay);

  glm::vec3 startPosition{0}, targetPosition{0};
};

}  // namespace vantor::camera
