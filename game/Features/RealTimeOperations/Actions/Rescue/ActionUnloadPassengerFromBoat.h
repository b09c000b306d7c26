#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Sets the rescue boat's passengers ashore at the nearest rescue area, as long as that has free points.
class ActionUnloadPassengerFromBoat : public Action {
 public:
  using Action::Action;

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
