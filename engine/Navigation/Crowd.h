#pragma once
#include "engine/Navigation/WalkableMesh.h"

class dtCrowd;
struct dtCrowdAgent;

namespace vantor::engine {

struct WalkerSettings {
  float Radius = 0.3f;
  float Height = 1.8f;
  float Speed = 3.5f;      // units a second; 0 lets it stand and keeps its path
  float Acceleration = 8;  // of the speed, each second
  bool AvoidsOthers = true;
  int AvoidancePriority = 50;  // 0 to 99; the higher the number, the more it gives way
};

using WalkerId = int;

// Persons on a walkable mesh, who find their way and walk around each other. They slow down over the last stretch,
// twice their radius, and come to rest on the goal itself.
class Crowd {
 public:
  static constexpr float PlacingReach = 5;  // how far a walker may be put aside to stand on the mesh

  explicit Crowd(const WalkableMesh& mesh);
  ~Crowd();

  // The walker stands on the mesh, at the point nearest to the given one; none when that is too far away.
  std::optional<WalkerId> Add(const glm::vec3& point, const WalkerSettings& settings);
  void Remove(WalkerId walker);
  void Change(WalkerId walker, const WalkerSettings& settings);

  void SetDestination(WalkerId walker, const glm::vec3& point);
  void ResetPath(WalkerId walker);
  glm::vec3 GetPosition(WalkerId walker) const;
  glm::vec3 GetVelocity(WalkerId walker) const;
  bool HasPath(WalkerId walker) const;
  bool IsPathPending(WalkerId walker) const;
  // Along the path to its end, which is the nearest reachable point; 0 without a path.
  // Infinite where an obstacle has just changed the ground, until the next step finds a new way.
  float GetRemainingDistance(WalkerId walker) const;

  void Step(float seconds);

 private:
  const dtCrowdAgent& Get(WalkerId walker) const;
  void FindGround(WalkerId walker);

  const WalkableMesh& mesh;
  std::unique_ptr<dtCrowd, void (*)(dtCrowd*)> crowd;
};

}  // namespace vantor::engine
