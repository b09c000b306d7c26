#include "game/Camera/CameraConstraints.h"

#include "engine/Scene/World.h"
#include "game/Core/Vectors.h"
#include "game/Features/Positioning/Data/GridSettings.h"

namespace vantor::camera {

void FixedCameraConstrainsBehaviour::OnStart() {
  const auto camera = World::Find<EasedMovementBehaviour>();
  if (!camera) return;
  camera->HardBounds = HardBounds;
  camera->SoftBounds = SoftBounds;
}

void CameraConstraintsFromGridBehaviour::OnWake() { CameraConstraints->SetEnabled(GetValue().Is<Vector2I>()); }

void CameraConstraintsFromGridBehaviour::Apply() {
  if (!GetValue().Is<Vector2I>()) return;
  const auto tiles = GetValue().As<Vector2I>();
  const glm::vec3 map(tiles.X, MaximumCameraDistance, tiles.Y);
  const glm::vec3 units(positioning::GridSettings::TileSize, 1, positioning::GridSettings::TileSize);
  CameraConstraints->SetEnabled(true);
  CameraConstraints->GetObject().SetPosition(map * units / 2.f * glm::vec3(-1, 1, 1));  // the map lies to the left of the origin
  CameraConstraints->Size = (map + Tolerance) * units;
}

}  // namespace vantor::camera
