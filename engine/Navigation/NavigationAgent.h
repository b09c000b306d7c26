#pragma once
#include "engine/Navigation/Crowd.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// A person that finds its way over the scene's ground and around others. While it is enabled it stands on the mesh, which may
// move its object a little. It slows down over the last stretch, twice its radius, and comes to rest on the goal itself.
class NavigationAgent : public Behaviour {
 public:
  float Radius = 0.3f;
  float Speed = 3.5f;
  float Acceleration = 8;
  float AngularSpeed = 3600;  // degrees a second
  bool AvoidsOthers = true;
  int AvoidancePriority = 50;  // 0 to 99; the higher the number, the more it gives way
  bool IsStopped = false;      // it keeps its path meanwhile
  bool MovesObject = true;     // and turns it to where it walks

  void SetDestination(const glm::vec3& point);  // the next simulation steps find the way
  const glm::vec3& GetDestination() const { return destination; }
  void ResetPath();
  bool Warp(const glm::vec3& point);  // puts the object there at once, without a path; false when the mesh is out of reach

  bool IsOnMesh() const { return walker.has_value(); }
  bool HasPath() const;
  bool IsPathPending() const;
  float GetRemainingDistance() const;
  glm::vec3 GetVelocity() const;

  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class Navigation;
  void Join();
  void Leave();
  void PrepareStep();
  void FollowStep();
  WalkerSettings GetSettings() const;

  std::optional<WalkerId> walker;
  bool hasGoal = false;
  glm::vec3 destination{0};
  glm::vec3 place{0};  // where it left its object

  FIELDS(NavigationAgent, BASE(Behaviour), Radius, Speed, Acceleration, AngularSpeed, AvoidsOthers, AvoidancePriority, MovesObject)
};

}  // namespace vantor::engine
