#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Holds an officer and his prisoner until the police vehicle is at home, idle and has room.
class ActionWaitForCar : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<VantorGameObject>& car);

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
