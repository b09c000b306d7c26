#pragma once
#include "engine/Navigation/Crowd.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Moves its object along paths over the scene's ground, avoiding other agents. Enabling it snaps the object to the mesh. It slows down
// within twice its radius of the goal and stops exactly on it.
class NavigationAgent : public Behaviour {
 public:
  static constexpr float StandingRoom = 0.6f;  // the share of its radius that it needs while stopped

  float Radius = 0.3f;
  float Speed = 3.5f;
  float Acceleration = 8;
  float AngularSpeed = 3600;  // degrees per second
  bool AvoidsOthers = true;
  int AvoidancePriority = 50;  // 0 to 99; the higher the number, the more it gives way
  bool IsStopped = false;      // the path is kept while stopped
  float Hold = 0;              // seconds for which it waits where it is
  bool MovesObject = true;     // also turns it in the direction of travel

  void SetDestination(const glm::vec3& point);  // the path is found during the next simulation steps
  const glm::vec3& GetDestination() const { return destination; }
  void ResetPath();
  bool Warp(const glm::vec3& point);  // teleports the object and clears the path; false if the mesh is out of reach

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
  glm::vec3 place{0};  // where the agent last put its object

  FIELDS(NavigationAgent, BASE(Behaviour), Radius, Speed, Acceleration, AngularSpeed, AvoidsOthers, AvoidancePriority, MovesObject)
};

}  // namespace vantor::engine
