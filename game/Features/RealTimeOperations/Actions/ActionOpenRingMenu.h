#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Opens the ring menu over the selected unit once it is ready, unless the player has moved on meanwhile.
class ActionOpenRingMenu : public Action {
 public:
  using Action::Action;

  void Init(float waitBeforeOpen) { waitTime = waitBeforeOpen; }

 protected:
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  float waitTime = 0;
};

}  // namespace vantor::realtimeoperations
