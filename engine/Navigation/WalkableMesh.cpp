/*
 * Builds a tiled Detour navigation mesh from ground triangles and solids, and answers queries for
 * nearest points and paths on it. The constructor fills the tile cache and builds the mesh tiles
 * from it, while the same ground triangles go into a physics world. Queries find a place on the
 * coarse mesh through Locate, then PutOnGround corrects the height with a ray into that physics
 * world. Obstacles are only queued in the tile cache, and the mesh changes once Update has worked
 * off the queue.
 */
#include "engine/Navigation/WalkableMesh.h"

#include <recastnavigation/DetourNavMesh.h>
#include <recastnavigation/DetourNavMeshBuilder.h>
#include <recastnavigation/DetourNavMeshQuery.h>
#include <recastnavigation/DetourTileCache.h>
#include <recastnavigation/DetourTileCacheBuilder.h>

#include <bit>
#include <cstring>

#include "engine/Core/Owned.h"
#include "engine/Navigation/GroundTiles.h"
#include "engine/Physics/PhysicsWorld.h"

namespace vantor::engine {
namespace {

constexpr int MaxObstacles = 1024;
constexpr int MaxPathLength = 256;
constexpr int LayersPerTile = 4;

// Stores tile layers uncompressed. The maximum size equals the input size, so a buffer sized by it
// holds the whole copy.
struct PlainStorage : dtTileCacheCompressor {
  int maxCompressedSize(int size) override { return size; }
  dtStatus compress(const unsigned char* from, int size, unsigned char* to, int, int* written) override {
    return Copy(from, size, to, written);
  }
  dtStatus decompress(const unsigned char* from, int size, unsigned char* to, int, int* written) override {
    return Copy(from, size, to, written);
  }
  static dtStatus Copy(const unsigned char* from, int size, unsigned char* to, int* written) {
    std::memcpy(to, from, size);
    *written = size;
    return DT_SUCCESS;
  }
};

// Gives each polygon the mask bit of its area, which queries filter by.
struct AreaMarker : dtTileCacheMeshProcess {
  void process(dtNavMeshCreateParams* mesh, unsigned char* areas, unsigned short* flags) override {
    // Area 1 gets bit 0 and area 16 gets bit 15, so the flags fit the 16 bits of AllAreas.
    for (int i = 0; i < mesh->polyCount; ++i) flags[i] = 1 << (areas[i] - 1);
  }
};

dtQueryFilter FilterFor(uint32_t areas) {
  dtQueryFilter filter;
  filter.setIncludeFlags(areas & AllAreas);
  return filter;
}

}  // namespace

struct WalkableMesh::Detour {
  WalkerSize Size;
  PhysicsWorld Ground;
  PlainStorage Storage;
  AreaMarker Marker;
  dtTileCacheAlloc Memory;
  // The tile cache keeps pointers to Memory, Storage and Marker, so these are declared before it
  // and destroyed after it. Likewise the query goes before the mesh it searches.
  Owned<dtTileCache, dtFreeTileCache> Tiles{dtAllocTileCache()};
  Owned<dtNavMesh, dtFreeNavMesh> Mesh{dtAllocNavMesh()};
  Owned<dtNavMeshQuery, dtFreeNavMeshQuery> Query{dtAllocNavMeshQuery()};

  explicit Detour(const GroundTiles& ground, const WalkerSize& size);
};

WalkableMesh::Detour::Detour(const GroundTiles& ground, const WalkerSize& size) : Size(size) {
  glm::vec3 origin = ground.GetBounds().Min;
  int tiles = ground.Columns() * ground.Rows() * LayersPerTile, side = GroundTiles::CellsPerTile;

  dtTileCacheParams cache{{origin.x, origin.y, origin.z}, GroundTiles::CellSize, GroundTiles::CellHeight, side, side};
  cache.walkableHeight = size.Height;
  cache.walkableRadius = size.Radius;
  cache.walkableClimb = size.Climb;
  cache.maxSimplificationError = 1.3f;
  cache.maxTiles = tiles;
  cache.maxObstacles = MaxObstacles;
  Tiles->init(&cache, &Memory, &Storage, &Marker);

  // A polygon reference has 22 bits for the tile and the polygon.
  int tileBits = std::bit_width(unsigned(tiles - 1));
  float tileSize = side * GroundTiles::CellSize;
  // A ground of 10 by 10 tiles gives 400 layers: 399 needs 9 bits, which allows 512 tiles, and the
  // other 13 bits allow 8192 polygons in each.
  dtNavMeshParams mesh{{origin.x, origin.y, origin.z}, tileSize, tileSize, 1 << tileBits, 1 << (22 - tileBits)};
  Mesh->init(&mesh);
  Query->init(Mesh.get(), 2048);

  for (int row = 0; row < ground.Rows(); ++row) {
    for (int column = 0; column < ground.Columns(); ++column) {
      ground.AddTile(column, row, *Tiles);
      Tiles->buildNavMeshTilesAt(column, row, Mesh.get());
    }
  }
}

WalkableMesh::WalkableMesh(const std::vector<GroundPatch>& ground, const std::vector<Solid>& solids, const WalkerSize& size)
    : detour(std::make_unique<Detour>(GroundTiles(ground, solids, size), size)) {
  // Solids are left out here, so the height correction finds the ground and not the top of a
  // solid.
  for (auto& patch : ground) detour->Ground.Add(MeshShape{patch.Corners}, {});
}

WalkableMesh::~WalkableMesh() = default;

std::optional<MeshPoint> WalkableMesh::Locate(const glm::vec3& point, float maxDistance, uint32_t areas) const {
  auto filter = FilterFor(areas);
  // A point found in a small search box is only the nearest if it lies within the box's reach.
  for (float reach = std::min(2.f, maxDistance);; reach = std::min(reach * 4, maxDistance)) {
    MeshPoint found{};
    glm::vec3 box(reach);
    detour->Query->findNearestPoly(&point.x, &box.x, &filter, &found.Polygon, &found.Position.x);
    // The box's corners lie farther away than its reach, so a hit there could hide a nearer point
    // just outside a face. It is refused and the box grows: for a maxDistance of 50 the reaches
    // are 2, 8, 32 and 50. At the last one, such a hit counts as too far.
    if (found.Polygon && glm::distance(found.Position, point) <= reach) return found;
    if (reach >= maxDistance) return std::nullopt;
  }
}

std::optional<glm::vec3> WalkableMesh::FindNearestPoint(const glm::vec3& point, float maxDistance, uint32_t areas) const {
  auto found = Locate(point, maxDistance, areas);
  return found ? std::optional(PutOnGround(found->Position)) : std::nullopt;
}

glm::vec3 WalkableMesh::PutOnGround(const glm::vec3& meshPoint) const {
  // Starting 1 above the mesh point, the ray finds ground from 1 above to 2 below it; failing
  // that, the mesh height stays.
  auto hit = detour->Ground.CastRay({meshPoint + glm::vec3(0, 1, 0), {0, -1, 0}}, 3);
  return hit ? hit->Point : meshPoint;
}

float WalkPath::Length() const {
  float length = 0;
  for (size_t i = 1; i < Corners.size(); ++i) length += glm::distance(Corners[i - 1], Corners[i]);
  return length;
}

WalkPath WalkableMesh::FindPath(const glm::vec3& from, const glm::vec3& to, uint32_t areas) const {
  auto start = Locate(from, GoalReach, areas), end = Locate(to, GoalReach, areas);
  if (!start || !end) return {};

  auto filter = FilterFor(areas);
  dtPolyRef polygons[MaxPathLength];
  int count = 0;
  detour->Query->findPath(start->Polygon, end->Polygon, &start->Position.x, &end->Position.x, &filter, polygons, &count, MaxPathLength);
  // IsPartial must be worked out before the next call reuses count for the number of corners. The
  // last polygon differs from the goal's if the goal can't be reached or the route is cut off at
  // MaxPathLength.
  WalkPath path{.Corners = std::vector<glm::vec3>(MaxPathLength), .IsPartial = polygons[count - 1] != end->Polygon};
  detour->Query->findStraightPath(&start->Position.x, &end->Position.x, polygons, count, &path.Corners[0].x, nullptr, nullptr, &count,
                                  MaxPathLength);
  path.Corners.resize(count);
  for (auto& corner : path.Corners) corner = PutOnGround(corner);
  return path;
}

ObstacleId WalkableMesh::AddObstacle(const ObstacleBox& box) {
  // Obstacles need the same margin for a walker's radius as the mesh's edges, and also block when they hang at head height.
  auto& size = detour->Size;
  // Lowering the centre and raising the half height by the same amount moves only the bottom, by a
  // full walker height. With a height of 1.8, a box from 1 to 2 then spans -0.8 to 2 and blocks
  // the ground at 0 beneath it.
  glm::vec3 centre = box.Place.Position - glm::vec3(0, size.Height / 2, 0);
  glm::vec3 extents = box.Size / 2.f + glm::vec3(size.Radius, size.Height / 2, size.Radius);
  glm::vec3 forward = box.Place.Rotation * glm::vec3(0, 0, 1);
  ObstacleId obstacle = 0;
  // This status means that the request queue is full, so Update empties it and the call is
  // repeated. Another failure, as when all MaxObstacles are in use, ends the loop and leaves the
  // id at 0.
  while (detour->Tiles->addBoxObstacle(&centre.x, &extents.x, std::atan2(forward.x, forward.z), &obstacle) ==
         (DT_FAILURE | DT_BUFFER_TOO_SMALL))
    Update();
  return obstacle;
}

void WalkableMesh::RemoveObstacle(ObstacleId obstacle) {
  while (detour->Tiles->removeObstacle(obstacle) == (DT_FAILURE | DT_BUFFER_TOO_SMALL)) Update();
}

void WalkableMesh::Update() {
  // Each call to the tile cache rebuilds at most one tile, so it is repeated until no request or
  // tile is left.
  for (bool done = false; !done;) detour->Tiles->update(0, detour->Mesh.get(), &done);
}

dtNavMesh* WalkableMesh::GetDetourMesh() const { return detour->Mesh.get(); }

}  // namespace vantor::engine
