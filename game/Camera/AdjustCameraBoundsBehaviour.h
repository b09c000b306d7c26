#pragma once
#include "engine/Graphics/Rect.h"
#include "game/Camera/BoundsVolume.h"
#include "game/Camera/CameraUtils.h"

namespace vantor::camera {

// Keeps a camera that looks along z at a flat map from seeing past the map's edges, by sizing the box that holds the camera.
class AdjustCameraBoundsBehaviour : public Behaviour {
 public:
  float EpsilonZoomIn = .999f;
  Ref<BoundsVolume> TargetPlane;   // the map
  Ref<BoundsVolume> CameraBounds;  // the camera's box
  Ref<Camera> CanvasCamera;

  // The part of the map that is seen, in the scene's x and y.
  Rect GetVisibleArea() const;
  bool IsVisible(glm::vec3 point) const { return GetVisibleArea().Contains(point); }

  void OnStart() override;
  void OnUpdate() override;
  FIELDS(AdjustCameraBoundsBehaviour, BASE(Behaviour), EpsilonZoomIn, TargetPlane, CameraBounds, CanvasCamera)
};

}  // namespace vantor::camera
