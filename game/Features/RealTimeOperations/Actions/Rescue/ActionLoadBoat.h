#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class Car;

// Lets an empty boat transporter take an idle boat aboard, which makes it a loaded transporter.
class ActionLoadBoat : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<Car>& boat);

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
