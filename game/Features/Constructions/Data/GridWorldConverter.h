#pragma once
#include "engine/Core/Geometry.h"
#include "game/Features/Constructions/Data/GridCellAnchor.h"
#include "game/Features/Positioning/Data/GridSettings.h"

namespace vantor::constructions {

// Converts between the HQ map's tiles and world space. The map's X runs to the right and its Y towards the front (-z).
class GridWorldConverter {
 public:
  explicit GridWorldConverter(float tileSize = positioning::GridSettings::TileSize) : tileSize(tileSize) {}

  // Center is half a tile from the corner along x and z, which is the middle of the tile before (Y - 1).
  glm::vec3 ToWorldPosition(Vector2I gridPosition, float height = 0, GridCellAnchor anchor = GridCellAnchor::TopLeft) const;
  Vector2I ToGridPosition(glm::vec3 worldPosition) const;  // also outside of the map
  // Distances: inside of a construction's object, and of a drag over the ground.
  glm::vec3 ToWorldOffset(Vector2F gridOffset, float gridHeight = 0) const;
  Vector2I ToGridOffset(glm::vec3 dragOffset) const;
  float ToWorldSize(int gridSize) const { return static_cast<float>(gridSize) * tileSize; }

  std::optional<Vector2I> Raycast(const Ray& ray) const;  // where it meets the ground
  std::optional<Vector2I> GetScreenCenterPosition() const;

 private:
  float tileSize;
};

}  // namespace vantor::constructions
