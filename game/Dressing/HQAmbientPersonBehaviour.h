#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::dressing {

// A passer-by who walks along a path, plays an action at its end, walks back and disappears.
class HQAmbientPersonBehaviour : public Behaviour {
 public:
  std::string ActionAnimation;  // an animator state
  int ActionAnimationLoops = 2;

  // The path's children are the waypoints. The person appears at the first, and acts facing the same way as the last.
  void Init(const SceneObject& path);
  FIELDS(HQAmbientPersonBehaviour, BASE(Behaviour), ActionAnimation, ActionAnimationLoops)

 private:
  using Waypoints = std::vector<Ptr<SceneObject>>;
  Routine Appear(Waypoints waypoints);
  Routine Fade(float from, float to);
  Routine Walk(Waypoints waypoints);
  Routine TurnTo(glm::quat rotation);
  Routine Act();
  bool Turn(glm::quat from, glm::quat to, float seconds);
};

}  // namespace vantor::dressing
