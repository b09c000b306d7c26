#include "engine/Navigation/GroundTiles.h"

#include <recastnavigation/DetourTileCache.h>
#include <recastnavigation/DetourTileCacheBuilder.h>
#include <recastnavigation/Recast.h>

#include "engine/Core/Owned.h"

namespace vantor::engine {
namespace {

int CellsUp(float length) { return int(std::ceil(length / GroundTiles::CellHeight)); }
int CellsAlong(float length) { return int(std::ceil(length / GroundTiles::CellSize)); }

}  // namespace

GroundTiles::GroundTiles(const std::vector<GroundPatch>& ground, const WalkerSize& size) : size(size) {
  float steepest = std::cos(glm::radians(size.Slope));
  for (auto& patch : ground) {
    // Recast reserves area 0 for unwalkable ground.
    for (size_t i = 0; i + 2 < patch.Corners.size(); i += 3) {
      const glm::vec3* corner = &patch.Corners[i];
      glm::vec3 normal = glm::cross(corner[1] - corner[0], corner[2] - corner[0]);
      areas.push_back(normal.y > steepest * glm::length(normal) ? patch.Area + 1 : 0);
    }
    for (auto& corner : patch.Corners) {
      corners.insert(corners.end(), {corner.x, corner.y, corner.z});
      bounds.Add(corner);
    }
  }
}

void GroundTiles::AddTile(int column, int row, dtTileCache& tiles) const {
  int radius = CellsAlong(size.Radius), climb = CellsUp(size.Climb), height = CellsUp(size.Height);
  int border = radius + 3, side = CellsPerTile + 2 * border;
  glm::vec3 min = bounds.Min + glm::vec3(column * CellsPerTile - border, 0, row * CellsPerTile - border) * CellSize;
  glm::vec3 max = min + glm::vec3(side * CellSize, 0, side * CellSize);
  max.y = bounds.Max.y + size.Height;

  rcContext quiet(false);
  Owned<rcHeightfield, rcFreeHeightField> solid(rcAllocHeightfield());
  Owned<rcCompactHeightfield, rcFreeCompactHeightfield> open(rcAllocCompactHeightfield());
  Owned<rcHeightfieldLayerSet, rcFreeHeightfieldLayerSet> layers(rcAllocHeightfieldLayerSet());
  rcCreateHeightfield(&quiet, *solid, side, side, &min.x, &max.x, CellSize, CellHeight);
  rcRasterizeTriangles(&quiet, corners.data(), areas.data(), int(areas.size()), *solid, climb);
  rcFilterLowHangingWalkableObstacles(&quiet, climb, *solid);
  rcFilterLedgeSpans(&quiet, height, climb, *solid);
  rcFilterWalkableLowHeightSpans(&quiet, height, *solid);
  rcBuildCompactHeightfield(&quiet, height, climb, *solid, *open);
  rcErodeWalkableArea(&quiet, radius, *open);
  rcBuildHeightfieldLayers(&quiet, *open, border, height, *layers);

  for (int i = 0; i < layers->nlayers; ++i) {
    auto& layer = layers->layers[i];
    dtTileCacheLayerHeader header{.magic = DT_TILECACHE_MAGIC, .version = DT_TILECACHE_VERSION, .tx = column, .ty = row, .tlayer = i};
    std::copy_n(layer.bmin, 3, header.bmin);
    std::copy_n(layer.bmax, 3, header.bmax);
    header.hmin = layer.hmin;
    header.hmax = layer.hmax;
    header.width = layer.width;
    header.height = layer.height;
    header.minx = layer.minx;
    header.maxx = layer.maxx;
    header.miny = layer.miny;
    header.maxy = layer.maxy;
    unsigned char* data = nullptr;
    int length = 0;
    dtBuildTileCacheLayer(tiles.getCompressor(), &header, layer.heights, layer.areas, layer.cons, &data, &length);
    tiles.addTile(data, length, DT_COMPRESSEDTILE_FREE_DATA, nullptr);
  }
}

}  // namespace vantor::engine
