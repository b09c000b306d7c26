#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/Core/Geometry.h"

class dtNavMesh;

namespace vantor::engine {

struct MeshData;

// Kinds of ground are numbered from 0 to 15; masks have one bit for each.
constexpr uint32_t AllAreas = 0xffff;
// How far off the mesh a start or goal may lie.
constexpr float GoalReach = 50;

// Triangles that can be walked on where they are not too steep: three corners each, clockwise as seen from above.
// Where patches overlap, the highest area counts.
struct GroundPatch {
  std::vector<glm::vec3> Corners;
  int Area = 0;
};

// A closed shape in which nobody can stand.
struct Solid {
  std::shared_ptr<const MeshData> Mesh;
  glm::mat4 Place{1};     // local to world
  engine::Bounds Bounds;  // in world space
};

// An unwalkable upright box, rotated only about y.
struct ObstacleBox {
  Placement Place;
  glm::vec3 Size{1};
  bool operator==(const ObstacleBox&) const = default;
};

struct WalkerSize {
  float Radius = 0.3f;
  float Height = 1.8f;
  float Climb = 0.4f;  // the highest step
  float Slope = 45;    // degrees
};

// A route from corner to corner. A partial one ends at the reachable point nearest to the goal.
struct WalkPath {
  std::vector<glm::vec3> Corners;
  bool IsPartial = false;

  float Length() const;
};

struct MeshPoint {
  unsigned Polygon;
  glm::vec3 Position;
};

using ObstacleId = unsigned;

// The navigation mesh: where persons can stand, and the paths between. Obstacles cut temporary holes into it.
class WalkableMesh {
 public:
  explicit WalkableMesh(const std::vector<GroundPatch>& ground, const std::vector<Solid>& solids = {}, const WalkerSize& size = {});
  ~WalkableMesh();

  std::optional<glm::vec3> FindNearestPoint(const glm::vec3& point, float maxDistance, uint32_t areas = AllAreas) const;
  // Either end may lie off the mesh, for example inside a house; the nearest point on the mesh is used instead.
  WalkPath FindPath(const glm::vec3& from, const glm::vec3& to, uint32_t areas = AllAreas) const;

  // The holes open and close with the next update.
  ObstacleId AddObstacle(const ObstacleBox& box);
  void RemoveObstacle(ObstacleId obstacle);
  void Update();

  // For use by Crowd.
  std::optional<MeshPoint> Locate(const glm::vec3& point, float maxDistance, uint32_t areas = AllAreas) const;
  // Corrects the height, since the mesh only approximates the ground.
  glm::vec3 PutOnGround(const glm::vec3& meshPoint) const;
  dtNavMesh* GetDetourMesh() const;

 private:
  struct Detour;
  std::unique_ptr<Detour> detour;
};

}  // namespace vantor::engine
