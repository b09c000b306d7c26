#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Moves its object to the points that the FollowSpline beside it picks, and chooses the way at forks.
class PathDriver : public Behaviour {
 public:
  // Returns what is left of the movement after reaching the target, or 0. A movement of 0 asks for this frame's full budget.
  virtual float Move(glm::vec3 target, glm::vec3 direction, float remainingMovement) = 0;
  // Sets the index of the way to take, subways first and then reversed ways, or leaves the choice pending.
  virtual void ChooseSubway(int& subway, int currentPoint) = 0;
  virtual void OnFinish() {}  // a node with no way on was reached

  FIELDS(PathDriver, BASE(Behaviour))

 protected:
  float StepTowards(glm::vec3 target, glm::vec3 direction, float movement);
};

}  // namespace vantor::realtimeoperations
