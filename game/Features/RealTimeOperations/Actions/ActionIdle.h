#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Keeps a unit standing by until its queue is replaced.
class ActionIdle : public Action {
 public:
  using Action::Action;

 protected:
  ActionResult UpdateAction(float timeElapsed) override { return AR_CONTINUE; }
};

}  // namespace vantor::realtimeoperations
