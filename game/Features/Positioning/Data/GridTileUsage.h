#pragma once
#include <set>

#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::core {
class EntityManager;
}

namespace vantor::positioning {

// Which entity stands on each tile of the HQ map.
class GridTileUsage : public Object {
 public:
  using Tiles = std::vector<Vector2I>;
  static constexpr int Free = 0;
  static constexpr int Blocked = -1;  // outside the buildable land

  explicit GridTileUsage(Vector2I dimensions);

  Vector2I GetDimensions() const { return dimensions; }
  void Clear();

  // Positions outside the grid are ignored.
  void SetTileUsage(Vector2I position, int entityId);
  void SetTileUsage(Vector2I origin, const Tiles& tiles, GridRotation rotation, int entityId);
  bool IsFree(Vector2I position) const;  // false outside the grid
  bool IsFree(Vector2I origin, const Tiles& tiles, GridRotation rotation) const;
  int GetTileUsage(Vector2I position) const;
  std::set<int> GetAllTileUsages() const;  // every entity on the grid

  // The constructions of the same type in a line from the root, excluding the root.
  std::vector<int> GetNeighboursOfSameType(const core::EntityManager& entityManager, Vector2I rootPosition, GridRotation direction) const;
  std::vector<int> GetHorizontalNeighboursOfSameType(const core::EntityManager& entityManager, Vector2I rootPosition) const;
  std::vector<int> GetVerticalNeighboursOfSameType(const core::EntityManager& entityManager, Vector2I rootPosition) const;

 private:
  int* Find(Vector2I position) { return const_cast<int*>(std::as_const(*this).Find(position)); }
  const int* Find(Vector2I position) const;

  Vector2I dimensions;
  std::vector<int> usage;  // row by row
};

}  // namespace vantor::positioning
