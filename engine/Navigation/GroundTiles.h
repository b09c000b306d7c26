#pragma once
#include <vector>

#include "engine/Navigation/WalkableMesh.h"

class dtTileCache;
struct rcCompactHeightfield;

namespace vantor::engine {

// Cuts the ground of a walkable mesh into square tiles and finds, cell by cell, where a walker has room beside the solids.
class GroundTiles {
 public:
  static constexpr float CellSize = 0.25f;
  static constexpr float CellHeight = 0.1f;
  static constexpr int CellsPerTile = 96;

  GroundTiles(const std::vector<GroundPatch>& ground, const std::vector<Solid>& solids, const WalkerSize& size);

  const Bounds& GetBounds() const { return bounds; }
  int Columns() const { return TilesAlong(bounds.Size().x); }
  int Rows() const { return TilesAlong(bounds.Size().z); }
  void AddTile(int column, int row, dtTileCache& tiles) const;

 private:
  // The triangles of a solid that are in a walker's way.
  struct Obstruction {
    std::vector<glm::vec3> Corners;
    engine::Bounds Bounds;
  };

  void CloseWhereSolidsStand(rcCompactHeightfield& open) const;
  static int TilesAlong(float length) { return std::max(1, int(std::ceil(length / (CellsPerTile * CellSize)))); }

  WalkerSize size;
  std::vector<float> corners;        // nine floats per triangle
  std::vector<unsigned char> areas;  // one per triangle
  std::vector<Obstruction> obstructions;
  Bounds bounds;
};

}  // namespace vantor::engine
