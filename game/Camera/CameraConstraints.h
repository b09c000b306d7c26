#pragma once
#include "engine/Binding/Binding.h"
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

// Confines the scene's camera to the boxes of an additively loaded map.
class FixedCameraConstrainsBehaviour : public Behaviour {
 public:
  Ref<BoundsVolume> HardBounds, SoftBounds;

  void OnStart() override;
  FIELDS(FixedCameraConstrainsBehaviour, BASE(Behaviour), HardBounds, SoftBounds)
};

// Fits a box over the HQ map, whose size in tiles is at the bound path. Until the size is known, the box does not constrain.
class CameraConstraintsFromGridBehaviour : public PathBinding {
 public:
  Ref<BoundsVolume> CameraConstraints;
  float MaximumCameraDistance = 0;  // above the ground
  glm::vec3 Tolerance{0};           // tiles in x and z, units in y

  void OnWake() override;
  FIELDS(CameraConstraintsFromGridBehaviour, BASE(PathBinding), CameraConstraints, MaximumCameraDistance, Tolerance)

 protected:
  void Apply() override;
};

}  // namespace vantor::camera
