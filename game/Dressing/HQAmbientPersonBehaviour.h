#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::dressing {

// A passer-by: he comes along a path, does something at its end, walks back and is gone.
class HQAmbientPersonBehaviour : public Behaviour {
 public:
  std::string ActionAnimation;  // a state of his animator
  int ActionAnimationLoops = 2;

  // The path's children are the waypoints: he appears at the first one, and looks where the last one does.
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
