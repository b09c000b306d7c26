#pragma once
#include "game/Features/RealTimeOperations/Paths/PathDriver.h"

namespace vantor::engine {
class NavigationAgent;
}

namespace vantor::realtimeoperations {

class FollowSpline;

// Drives ambient traffic: always takes the first way on, and jumps back to the root of the network at its end. A person walks from one free
// place of the path to the next as everybody does, and so round whatever stands there.
class CivilPath : public PathDriver {
 public:
  float speed = 4.5f;
  int startPoint = -1;

  void OnStart() override;
  float Move(glm::vec3 target, glm::vec3 direction, float remainingMovement) override;
  void ChooseSubway(int& subway, int currentPoint) override { subway = 0; }
  void OnFinish() override;
  FIELDS(CivilPath, BASE(PathDriver), speed, startPoint)

 private:
  Ptr<FollowSpline> FindFollower() const;
  void StartAt(FollowSpline& follower, int point, float segment);
  void StartWalking();

  Ref<NavigationAgent> agent;
  float patience = 0;  // seconds until a person goes on to the next place, even if he has not reached this one
};

// Marks a civil car, where CivilPath alone marks a person.
class CivilCarPath : public CivilPath {
 public:
  float Move(glm::vec3 target, glm::vec3 direction, float remainingMovement) override;
  FIELDS(CivilCarPath, BASE(CivilPath))
};

// The persons and cars that travel on the SplineWindow of the same object. Each has a FollowSpline and a CivilPath, and is
// switched off until the traffic starts.
struct CivilPathRef : Behaviour {
  std::vector<Ref<SceneObject>> targets;
  FIELDS(CivilPathRef, BASE(Behaviour), targets)
};

}  // namespace vantor::realtimeoperations
