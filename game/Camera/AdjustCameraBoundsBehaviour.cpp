#include "game/Camera/AdjustCameraBoundsBehaviour.h"

namespace vantor::camera {

Rect AdjustCameraBoundsBehaviour::GetVisibleArea() const {
  const auto position = CanvasCamera->GetObject().GetPosition();
  const float distance = position.z - TargetPlane->GetObject().GetPosition().z;
  return Rect::Around(position, CameraUtils::GetCameraFrustum(*CanvasCamera, distance));
}

void AdjustCameraBoundsBehaviour::OnUpdate() {
  const auto room = (glm::vec2(TargetPlane->Size) - GetVisibleArea().Size()) * EpsilonZoomIn;
  CameraBounds->Size = {glm::max(room, 0.f), CameraBounds->Size.z};
}

}  // namespace vantor::camera
