#pragma once
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::core {
class EntityManager;
}

namespace vantor::positioning {

// Rotates footprints and the tiles around a construction.
struct GridRotationUtils {
  using Tiles = std::vector<Vector2I>;

  // A footprint begins at (0, 0), whichever way it is turned.
  static Tiles Rotate(Tiles footprint, GridRotation rotation);
  // Rotates tiles around a footprint of the given unrotated size, so that they keep their place relative to it.
  static Tiles RotateAround(Vector2I footprintSize, Tiles tiles, GridRotation rotation);
  static Vector2I GetSize(const Tiles& footprint);
  static Vector2I RotateSize(Vector2I size, GridRotation rotation);
  static Vector2I GetDirection(GridRotation rotation);  // one step that way

  // Aligns a decoration's boost range with the decoration's position and rotation.
  static void RotateDecoBoostEffectShape(int entityId, const core::EntityManager& entityManager);
};

}  // namespace vantor::positioning
