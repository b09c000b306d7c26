#include "game/Features/Positioning/Utils/GridRotationUtils.h"

#include <algorithm>

namespace vantor::positioning {

Vector2I GridRotationUtils::GetSize(const Tiles& footprint) {
  Vector2I size(1, 1);
  for (const auto tile : footprint) size = {std::max(size.X, tile.X + 1), std::max(size.Y, tile.Y + 1)};
  return size;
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

}  // namespace vantor::positioning
