#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// A pause between two steps of work.
class ActionWait : public Action {
 public:
  using Action::Action;

  float TimeToWait = 0;  // seconds

  void Init(float timeToWait) { TimeToWait = timeToWait; }

 protected:
  ActionResult UpdateAction(float timeElapsed) override { return timeActive > TimeToWait ? AR_DONE : AR_CONTINUE; }
};

}  // namespace vantor::realtimeoperations
