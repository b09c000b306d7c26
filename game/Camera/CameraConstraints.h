#pragma once
#include "engine/Binding/Binding.h"
#include "game/Camera/EasedMovementBehaviour.h"

namespace vantor::camera {

// Holds the scene's camera in the boxes of a map that was loaded to it.
class FixedCameraConstrainsBehaviour : public Behaviour {
 public:
  Ref<BoundsVolume> HardBounds, SoftBounds;

  void OnStart() override;
  FIELDS(FixedCameraConstrainsBehaviour, BASE(Behaviour), HardBounds, SoftBounds)
};

// Fits a box over the HQ map, whose size in tiles stands at its path. Until that is known the box holds nothing.
class CameraConstraintsFromGridBehaviour : public PathBinding {
 public:
  Ref<BoundsVolume> CameraConstraints;
  float MaximumCameraDistance = 0;  // over the ground
  glm::vec3 Tolerance{0};           // tiles in x and z, units in y

  void OnWake() override;
  FIELDS(CameraConstraintsFromGridBehaviour, BASE(PathBinding), CameraConstraints, MaximumCameraDistance, Tolerance)

 protected:
  void Apply() override;
};

}  // namespace vantor::camera
