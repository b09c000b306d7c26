#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Holds an officer and his prisoner beside the police vehicle's place until it is at home, idle and has room.
class ActionWaitForCar : public Action {
 public:
  using Action::Action;
  static constexpr float LeadingSpeed = 2;  // with a prisoner

  void Init(const Ptr<VantorGameObject>& car);

 protected:
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  bool isOutOfItsWay = false;
};

}  // namespace vantor::realtimeoperations
