#pragma once
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::core {
class EntityManager;
}

namespace vantor::positioning {

// Footprints and what else lies around a construction, turned with it.
struct GridRotationUtils {
  using Tiles = std::vector<Vector2I>;

  // A footprint begins at (0, 0), whichever way it is turned.
  static Tiles Rotate(Tiles footprint, GridRotation rotation);
  // Tiles in the surroundings of a footprint of the given size (unturned): they keep their place beside it.
  static Tiles RotateAround(Vector2I footprintSize, Tiles tiles, GridRotation rotation);
  static Vector2I GetSize(const Tiles& footprint);
  static Vector2I RotateSize(Vector2I size, GridRotation rotation);
  static Vector2I GetDirection(GridRotation rotation);  // one step that way

  // Lays the range of a decoration's boost around the decoration as it stands.
  static void RotateDecoBoostEffectShape(int entityId, const core::EntityManager& entityManager);
};

}  // namespace vantor::positioning
