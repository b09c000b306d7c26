#include "game/Features/Constructions/Data/GridWorldConverter.h"

#include "engine/Graphics/Camera.h"

namespace vantor::constructions {

static constexpr float left = -382, back = 298;  // where tile (0, 0) begins

static Vector2I ToTile(float x, float y) { return {static_cast<int>(std::floor(x)), static_cast<int>(std::floor(y))}; }

glm::vec3 GridWorldConverter::ToWorldPosition(Vector2I gridPosition, float height, GridCellAnchor anchor) const {
  const float middle = anchor == GridCellAnchor::Center ? tileSize / 2 : 0;
  return {left + ToWorldSize(gridPosition.X) + middle, height, back - ToWorldSize(gridPosition.Y) + middle};
}

Vector2I GridWorldConverter::ToGridPosition(glm::vec3 worldPosition) const {
  return ToTile((worldPosition.x - left) / tileSize, (back - worldPosition.z) / tileSize);
}

glm::vec3 GridWorldConverter::ToWorldOffset(Vector2F gridOffset, float gridHeight) const {
  return glm::vec3(-gridOffset.X, gridHeight, gridOffset.Y) * tileSize;
}

Vector2I GridWorldConverter::ToGridOffset(glm::vec3 dragOffset) const { return ToTile(dragOffset.x / tileSize, -dragOffset.z / tileSize); }

std::optional<Vector2I> GridWorldConverter::Raycast(const Ray& ray) const {
  const auto distance = Plane().Intersect(ray);
  if (!distance) return std::nullopt;
  return ToGridPosition(ray.At(*distance));
}

std::optional<Vector2I> GridWorldConverter::GetScreenCenterPosition() const {
  const auto camera = Camera::GetMain();
  if (!camera) return std::nullopt;
  return Raycast({camera->GetObject().GetPosition(), camera->GetObject().GetForward()});
}

}  // namespace vantor::constructions
