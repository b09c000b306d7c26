#include "game/Camera/EnsureObjectVisibilityBehaviour.h"

#include "engine/Physics/Collider.h"
#include "game/Camera/CameraUtils.h"

namespace vantor::camera {

// The HQ's camera looks to the upper left of the map, so this leaves room to the left of the target.
static constexpr glm::vec3 margin{16, 0, 8};

bool EnsureObjectVisibilityBehaviour::TargetIsVisible() const {
  const auto collider = target->GetBelow<Collider>();
  if (!collider) return true;
  const auto bounds = collider->GetBounds();
  const glm::vec3 corners[] = {bounds.Min - margin, bounds.Max};
  const auto view = Camera->GetObject().Get<engine::Camera>()->GetProjection();
  for (int i = 0; i < 8; ++i)
    if (!view.Sees({corners[i & 1].x, corners[i >> 1 & 1].y, corners[i >> 2].z}, 0)) return false;
  return true;
}

void EnsureObjectVisibilityBehaviour::OnUpdate() {
  if (!target || TargetIsVisible()) return;
  const auto place = target->GetPosition();
  auto way = CameraUtils::GetCameraPositionByLookAtPosition(*Camera, {place.x, 0, place.z}) - Camera->GetCurrentPosition();
  if (const float length = glm::length(way); length > CameraSpeed) way *= CameraSpeed / length;
  Camera->MoveBy(way, false);
}

}  // namespace vantor::camera
