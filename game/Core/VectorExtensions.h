#pragma once
#include "game/Core/Vectors.h"

namespace vantor::core {

// Queries on the tiles of the HQ's grid.
class VectorExtensions {
 public:
  using Tiles = std::vector<Vector2I>;

  static int GetWidth(const Tiles& tiles);
  static int GetHeight(const Tiles& tiles);
  // The corner with the smallest X and Y; nullopt without tiles.
  static std::optional<Vector2I> GetTopLeftTile(const Tiles& tiles);
  static int ManhattanDistance(Vector2I a, Vector2I b) { return std::abs(a.X - b.X) + std::abs(a.Y - b.Y); }
  static int Area(Vector2I a, Vector2I b, Vector2I c);  // twice the triangle's area, negative if it runs clockwise
  static bool Collinear(Vector2I a, Vector2I b, Vector2I c, int tolerance = 0) { return std::abs(Area(a, b, c)) <= tolerance; }
  static bool IsNeighbour(Vector2I root, Vector2I candidate);  // side by side, not diagonal
  static std::vector<int> GetNeighbours(const Tiles& tiles, Vector2I root);
  // The connected groups, in the order of their first tiles.
  static std::vector<Tiles> GetConnectedComponents(const Tiles& tiles);
};

}  // namespace vantor::core
