/*
 * Turns the ground and the solids on it into compressed layers for a Detour tile cache. The
 * constructor gathers the ground triangles with their areas, and those triangles of the solids
 * that could be in a walker's way. AddTile then rasterizes the ground of one tile, closes the
 * cells at and inside the solids, shrinks the rest by the walker's radius and adds the resulting
 * layers to the cache.
 */
#include "engine/Navigation/GroundTiles.h"

#include <recastnavigation/DetourTileCache.h>
#include <recastnavigation/DetourTileCacheBuilder.h>
#include <recastnavigation/Recast.h>

#include <array>
#include <numeric>

#include "engine/Core/Owned.h"
#include "engine/Graphics/MeshData.h"

namespace vantor::engine {
namespace {

constexpr float CellSize = GroundTiles::CellSize, CellHeight = GroundTiles::CellHeight;

int CellsUp(float length) { return int(std::ceil(length / CellHeight)); }
int CellsAlong(float length) { return int(std::ceil(length / CellSize)); }

constexpr float KneeHeight = 0.4f, ChestHeight = 1, HeadHeight = 1.6f;  // whatever reaches between knee and head is in a walker's way

glm::vec3 NormalOf(const glm::vec3* corner) { return glm::cross(corner[1] - corner[0], corner[2] - corner[0]); }

// The line, with its nearer end first, at which a triangle crosses a height.
std::optional<std::pair<glm::vec3, glm::vec3>> Cut(const glm::vec3* corner, float height) {
  std::array<glm::vec3, 2> ends;
  size_t count = 0;
  for (int i = 0; i < 3; ++i) {
    auto low = corner[i], high = corner[(i + 1) % 3];
    if (low.y > high.y) std::swap(low, high);  // so that neighbours agree to the last digit
    // One end must be below the height and the other at or above it. So a triangle has either two
    // such edges or none, even with a corner exactly at the height, and a level edge, which would
    // divide by zero, is passed over.
    if (low.y < height && high.y >= height) ends.at(count++) = glm::mix(low, high, (height - low.y) / (high.y - low.y));
  }
  if (count < 2) return {};
  return ends[0].z < ends[1].z ? std::pair(ends[0], ends[1]) : std::pair(ends[1], ends[0]);
}

void CloseAtFaces(const std::vector<glm::vec3>& corners, rcCompactHeightfield& open) {
  rcContext quiet(false);
  Owned<rcHeightfield, rcFreeHeightField> faces(rcAllocHeightfield());
  // The same grid as the open field, so that cells and span heights can be compared directly.
  rcCreateHeightfield(&quiet, *faces, open.width, open.height, open.bmin, open.bmax, CellSize, CellHeight);
  const std::vector<unsigned char> areas(corners.size() / 3, RC_WALKABLE_AREA);
  rcRasterizeTriangles(&quiet, &corners[0].x, areas.data(), int(areas.size()), *faces);
  const unsigned knee = CellsUp(KneeHeight), head = CellsUp(HeadHeight);
  for (int cell = 0; cell < open.width * open.height; ++cell) {
    const auto& floors = open.cells[cell];
    // Knee is 4 cells and head 16: a floor at 2 is closed by a face that reaches above 6 and
    // starts below 18.
    for (unsigned i = floors.index; i < floors.index + floors.count; ++i)
      for (const rcSpan* face = faces->spans[cell]; face; face = face->next)
        if (face->smax > open.spans[i].y + knee && face->smin < open.spans[i].y + head) open.areas[i] = RC_NULL_AREA;
  }
}

// From left to right, each wall that faces left begins a solid, and each that faces right ends one. All walls are cut at the same height,
// as the ground is taken to be flat.
void CloseBetweenWalls(const std::vector<glm::vec3>& corners, rcCompactHeightfield& open) {
  // The first cell whose centre is at or past the point: 0.6 gives 2.4 - 0.5 = 1.9, so cell 2,
  // with its centre at 0.625.
  const auto firstBeyond = [](float along) { return int(std::ceil(along / CellSize - 0.5f)); };
  const int columns = open.width + 1;  // the last one is for the walls beyond
  std::vector<int> begun(columns * open.height);
  for (size_t i = 0; i < corners.size(); i += 3) {
    const auto wall = Cut(&corners[i], open.bmin[1] + ChestHeight);
    if (!wall) continue;
    const auto& [from, to] = *wall;
    const int side = NormalOf(&corners[i]).x < 0 ? 1 : -1, end = std::min(open.height, firstBeyond(to.z - open.bmin[2]));
    // The end row is left out, so that a wall and the one that continues it don't both count
    // there. A wall along x, with both ends at one z, gets no row and so no division by zero.
    for (int row = std::max(0, firstBeyond(from.z - open.bmin[2])); row < end; ++row) {
      const float z = open.bmin[2] + (float(row) + 0.5f) * CellSize, x = glm::mix(from.x, to.x, (z - from.z) / (to.z - from.z));
      // A wall to the left of the field counts in column 0, so that its solid has already begun at
      // the first cell.
      begun[row * columns + std::clamp(firstBeyond(x - open.bmin[0]), 0, open.width)] += side;
    }
  }
  for (int row = 0; row < open.height; ++row) {
    const auto first = begun.begin() + row * columns;
    // Walls at columns 3 and 7 add up to 0 and close columns 3 to 6. A lone sheet that faces left
    // adds up to 1, which around doesn't exceed, so it closes nothing.
    const int sheets = std::max(0, std::accumulate(first, first + columns, 0));  // which begin a solid that never ends
    for (int column = 0, around = 0; column < open.width; ++column) {
      around += first[column];
      const auto& floors = open.cells[row * open.width + column];
      if (around > sheets) std::fill_n(&open.areas[floors.index], floors.count, RC_NULL_AREA);
    }
  }
}

}  // namespace

GroundTiles::GroundTiles(const std::vector<GroundPatch>& ground, const std::vector<Solid>& solids, const WalkerSize& size) : size(size) {
  float steepest = std::cos(glm::radians(size.Slope));
  for (auto& patch : ground) {
    // Recast reserves area 0 for unwalkable ground.
    for (size_t i = 0; i + 2 < patch.Corners.size(); i += 3) {
      glm::vec3 normal = NormalOf(&patch.Corners[i]);
      // Compares the slope without a division, so that a triangle with no area has 0 on both sides
      // and becomes unwalkable.
      areas.push_back(normal.y > steepest * glm::length(normal) ? patch.Area + 1 : 0);
    }
    for (auto& corner : patch.Corners) {
      corners.insert(corners.end(), {corner.x, corner.y, corner.z});
      bounds.Add(corner);
    }
  }
  for (const auto& solid : solids) {
    Obstruction part{.Bounds = solid.Bounds};
    if (!solid.Bounds.Overlaps({bounds.Min, bounds.Max + glm::vec3(0, HeadHeight, 0)})) continue;
    const auto& mesh = *solid.Mesh;
    for (size_t i = 0; i < mesh.Indices.size(); i += 3) {
      std::array<glm::vec3, 3> corner;
      for (size_t j = 0; j < 3; ++j) corner[j] = solid.Place * glm::vec4(mesh.Vertices[mesh.Indices[i + j]].Position, 1);
      const auto [bottom, top] = std::minmax({corner[0].y, corner[1].y, corner[2].y});
      if (top > bounds.Min.y + KneeHeight && bottom < bounds.Max.y + HeadHeight)
        part.Corners.insert(part.Corners.end(), corner.begin(), corner.end());
    }
    if (!part.Corners.empty()) obstructions.push_back(std::move(part));
  }
}

void GroundTiles::CloseWhereSolidsStand(rcCompactHeightfield& open) const {
  const Bounds tile{{open.bmin[0], open.bmin[1], open.bmin[2]}, {open.bmax[0], open.bmax[1], open.bmax[2]}};
  std::vector<glm::vec3> here;
  // Takes whole solids, with their walls outside the tile, because CloseBetweenWalls has to count
  // both sides of each.
  for (const auto& part : obstructions)
    if (part.Bounds.Overlaps(tile)) here.insert(here.end(), part.Corners.begin(), part.Corners.end());
  if (here.empty()) return;
  CloseAtFaces(here, open);
  CloseBetweenWalls(here, open);
}

void GroundTiles::AddTile(int column, int row, dtTileCache& tiles) const {
  int radius = CellsAlong(size.Radius), climb = CellsUp(size.Climb), height = CellsUp(size.Height);
  // The border lets the erosion see ground and solids beyond the tile's edge; without it, each
  // tile would lose a rim there. With a radius of 2 cells the border is 5 and the field 106 cells
  // wide.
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
  // Comes before the erosion, so that walkers also keep their radius away from the solids.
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
    // The flag hands the data to the cache, which frees it.
    tiles.addTile(data, length, DT_COMPRESSEDTILE_FREE_DATA, nullptr);
  }
}

}  // namespace vantor::engine
