#include "game/Features/Positioning/Data/GridRotationUtils.h"

#include "game/Core/EntityManager.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/DecoBoost/Components/DecoBoostComponent.h"

namespace vantor::positioning {

Vector2I GridRotationUtils::GetSize(const Tiles& footprint) {
  Vector2I size(1, 1);
  for (const auto tile : footprint) size = {std::max(size.X, tile.X + 1), std::max(size.Y, tile.Y + 1)};
  return size;
}

Vector2I GridRotationUtils::RotateSize(Vector2I size, GridRotation rotation) {
  const bool isSideways = rotation == GridRotation::East || rotation == GridRotation::West;
  return isSideways ? Vector2I(size.Y, size.X) : size;
}

Vector2I GridRotationUtils::GetDirection(GridRotation rotation) {
  static const std::array<Vector2I, 4> directions{{{0, -1}, {1, 0}, {0, 1}, {-1, 0}}};
  return directions.at(static_cast<size_t>(rotation));
}

GridRotationUtils::Tiles GridRotationUtils::RotateAround(Vector2I footprintSize, Tiles tiles, GridRotation rotation) {
  for (int turn = 0; turn < static_cast<int>(rotation); ++turn) {
    for (auto& tile : tiles) tile = {footprintSize.Y - 1 - tile.Y, tile.X};
    std::swap(footprintSize.X, footprintSize.Y);
  }
  return tiles;
}

GridRotationUtils::Tiles GridRotationUtils::Rotate(Tiles footprint, GridRotation rotation) {
  return RotateAround(GetSize(footprint), footprint, rotation);
}

void GridRotationUtils::RotateDecoBoostEffectShape(int entityId, const core::EntityManager& entityManager) {
  const auto boost = entityManager.GetComponent<decoboost::DecoBoostComponent>(entityId);
  const auto rotation = entityManager.GetComponent<constructions::RotationComponent>(entityId);
  const auto shape = entityManager.GetComponent<constructions::ShapeComponent>(entityId);
  if (!boost || !rotation || !shape || boost->EntireMap) return;
  boost->Tiles = boost->OriginalTiles;
  for (auto& tile : boost->Tiles) tile += {boost->XOffset, boost->YOffset};
  boost->Tiles = RotateAround(GetSize(shape->Tiles), boost->Tiles, rotation->Rotation);
}

}  // namespace vantor::positioning
