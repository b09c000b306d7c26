#pragma once
#include "engine/Navigation/WalkableMesh.h"

class dtCrowd;
struct dtCrowdAgent;

namespace vantor::engine {

struct WalkerSettings {
  float Radius = 0.3f;
  float Height = 1.8f;
  float Speed = 3.5f;      // units per second; 0 stops the walker but keeps its path
  float Acceleration = 8;  // units per second squared
  bool AvoidsOthers = true;
  int AvoidancePriority = 50;  // 0 to 99; the higher the number, the more it gives way
};

using WalkerId = int;

// Walkers that find paths on a walkable mesh and avoid each other. They slow down within twice their radius of the goal and stop exactly on
// it.
class Crowd {
 public:
  static constexpr float PlacingReach = 5;  // how far a walker may be moved to put it on the mesh

  explicit Crowd(const WalkableMesh& mesh);
  ~Crowd();

  // Places the walker at the nearest point on the mesh; nullopt if that is too far away.
  std::optional<WalkerId> Add(const glm::vec3& point, const WalkerSettings& settings);
  void Remove(WalkerId walker);
  void Change(WalkerId walker, const WalkerSettings& settings);

  void SetDestination(WalkerId walker, const glm::vec3& point);
  void ResetPath(WalkerId walker);
  glm::vec3 GetPosition(WalkerId walker) const;
  glm::vec3 GetVelocity(WalkerId walker) const;
  bool HasPath(WalkerId walker) const;
  bool IsPathPending(WalkerId walker) const;
  // The distance along the path, which ends at the nearest reachable point; 0 without a path. Infinite after an obstacle has changed the
  // mesh, until the next step finds a new path.
  float GetRemainingDistance(WalkerId walker) const;

  void Step(float seconds);

 private:
  const dtCrowdAgent& Get(WalkerId walker) const;
  void FindGround(WalkerId walker);
  bool IsBesideBystander(WalkerId walker) const;

  const WalkableMesh& mesh;
  std::vector<float> radii;  // by walker; 0 for none
  std::unique_ptr<dtCrowd, void (*)(dtCrowd*)> crowd;
};

}  // namespace vantor::engine
