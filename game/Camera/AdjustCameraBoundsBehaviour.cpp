#include "game/Camera/AdjustCameraBoundsBehaviour.h"

#include "game/Core/Logging/LogFactory.h"

namespace vantor::camera {

Rect AdjustCameraBoundsBehaviour::GetVisibleArea() const {
  const auto position = CanvasCamera->GetObject().GetPosition();
  const float distance = position.z - TargetPlane->GetObject().GetPosition().z;
  return Rect::Around(position, CameraUtils::GetCameraFrustum(*CanvasCamera, distance));
}

void AdjustCameraBoundsBehaviour::OnStart() {
  OnUpdate();  // the camera takes its place next
  const auto area = GetVisibleArea();
  Logger(this).LogDebug("Camera start position: {0} VisibleArea: {1} to {2}", Value(CanvasCamera->GetObject().GetPosition()),
                        Value(area.Min), Value(area.Max));
}

void AdjustCameraBoundsBehaviour::OnUpdate() {
  const auto room = (glm::vec2(TargetPlane->Size) - GetVisibleArea().Size()) * EpsilonZoomIn;
  CameraBounds->Size = {glm::max(room, 0.f), CameraBounds->Size.z};
}

}  // namespace vantor::camera
