#include "engine/Navigation/GroundTiles.h"

#include <recastnavigation/DetourTileCache.h>
#include <recastnavigation/DetourTileCacheBuilder.h>
#include <recastnavigation/Recast.h>

#include "engine/Core/Owned.h"

namespace vantor::engine {
namespace {

int CellsUp(float length) { return int(std::ceil(length / GroundTiles::CellHeight)); }
int CellsAlong(float length) { return int(std::ceil(length / GroundTiles::CellSize)); }

constexpr float KneeHeight = 0.4f, HeadHeight = 1.6f;  // whatever reaches between them is in a walker's way
constexpr float DeepestFoundation = 2;
constexpr unsigned char Underside = 1, OtherFace = 2;

glm::vec3 NormalOf(const glm::vec3* corner) { return glm::cross(corner[1] - corner[0], corner[2] - corner[0]); }

}  // namespace

GroundTiles::GroundTiles(const std::vector<GroundPatch>& ground, const std::vector<Solid>& allSolids, const WalkerSize& size) : size(size) {
  float steepest = std::cos(glm::radians(size.Slope));
  for (auto& patch : ground) {
    // Recast reserves area 0 for unwalkable ground.
    for (size_t i = 0; i + 2 < patch.Corners.size(); i += 3) {
      glm::vec3 normal = NormalOf(&patch.Corners[i]);
      areas.push_back(normal.y > steepest * glm::length(normal) ? patch.Area + 1 : 0);
    }
    for (auto& corner : patch.Corners) {
      corners.insert(corners.end(), {corner.x, corner.y, corner.z});
      bounds.Add(corner);
    }
  }
  const auto isNear = [&](const Solid& solid) { return solid.Bounds.Overlaps({bounds.Min, bounds.Max + glm::vec3(0, HeadHeight, 0)}); };
  std::ranges::copy_if(allSolids, std::back_inserter(solids), isNear);
}

// A cell is closed where a face of a solid crosses it, and between a solid's underside and the next face above.
void GroundTiles::CloseWhereSolidsStand(rcCompactHeightfield& open) const {
  rcContext quiet(false);
  Owned<rcHeightfield, rcFreeHeightField> faces(rcAllocHeightfield());
  const float lowest[] = {open.bmin[0], open.bmin[1] - DeepestFoundation, open.bmin[2]};
  rcCreateHeightfield(&quiet, *faces, open.width, open.height, lowest, open.bmax, CellSize, CellHeight);
  const Bounds tile{{lowest[0], lowest[1], lowest[2]}, {open.bmax[0], open.bmax[1], open.bmax[2]}};
  std::vector<unsigned char> kinds;
  for (const auto& solid : solids) {
    if (!solid.Bounds.Overlaps(tile)) continue;
    kinds.clear();
    for (size_t i = 0; i < solid.Corners.size(); i += 3) kinds.push_back(NormalOf(&solid.Corners[i]).y < 0 ? Underside : OtherFace);
    rcRasterizeTriangles(&quiet, &solid.Corners[0].x, kinds.data(), int(kinds.size()), *faces);
  }
  const unsigned depth = CellsUp(DeepestFoundation), knee = depth + CellsUp(KneeHeight), head = depth + CellsUp(HeadHeight);
  for (int cell = 0; cell < open.width * open.height; ++cell) {
    const auto& floors = open.cells[cell];
    for (unsigned i = floors.index; i < floors.index + floors.count; ++i)
      for (const rcSpan* face = faces->spans[cell]; face; face = face->next) {
        const unsigned top = face->area == OtherFace ? face->smax : face->next ? face->next->smax : std::numeric_limits<unsigned>::max();
        if (top > open.spans[i].y + knee && face->smin < open.spans[i].y + head) open.areas[i] = RC_NULL_AREA;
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
  CloseWhereSolidsStand(*open);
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
