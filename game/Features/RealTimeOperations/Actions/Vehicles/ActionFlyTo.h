#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Flies an aircraft in a straight line until it is above a place.
class ActionFlyTo : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<VantorGameObject>& target);  // flies to its current position
  void Init(glm::vec3 position) { targetPos = position; }

 protected:
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  glm::vec3 targetPos{0};
};

}  // namespace vantor::realtimeoperations
