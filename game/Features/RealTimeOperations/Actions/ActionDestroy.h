#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Removes its owner from the scene.
class ActionDestroy : public Action {
 public:
  using Action::Action;

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
