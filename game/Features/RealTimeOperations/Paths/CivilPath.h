#pragma once
#include "game/Features/RealTimeOperations/Paths/PathDriver.h"

namespace vantor::realtimeoperations {

class FollowSpline;
class Human;

// Drives ambient traffic: always takes the first way on, and jumps back to the root of the network at its end.
class CivilPath : public PathDriver {
 public:
  float speed = 4.5f;
  int startPoint = -1;

  void OnStart() override;
  float Move(glm::vec3 target, glm::vec3 direction, float remainingMovement) override;
  void ChooseSubway(int& subway, int currentPoint) override { subway = 0; }
  void OnFinish() override;
  FIELDS(CivilPath, BASE(PathDriver), speed, startPoint)

 protected:
  // How far to keep beside the path, so as not to walk through those who stand there, or a parked unit.
  virtual glm::vec2 FindDetour(glm::vec2 place, glm::vec2 heading) const;

 private:
  Ptr<FollowSpline> FindFollower() const;
  void StartAt(FollowSpline& follower, int point, float segment);

  Ref<Human> human;
  glm::vec2 aside{0};  // from the path
};

// Marks a civil car, where CivilPath alone marks a person.
class CivilCarPath : public CivilPath {
  glm::vec2 FindDetour(glm::vec2, glm::vec2) const override { return glm::vec2(0); }
  FIELDS(CivilCarPath, BASE(CivilPath))
};

// The persons and cars that travel on the SplineWindow of the same object. Each has a FollowSpline and a CivilPath, and is
// switched off until the traffic starts.
struct CivilPathRef : Behaviour {
  std::vector<Ref<SceneObject>> targets;
  FIELDS(CivilPathRef, BASE(Behaviour), targets)
};

}  // namespace vantor::realtimeoperations
