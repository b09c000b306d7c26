#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Holds a vehicle until someone is aboard, then sends it to its base and, if asked, back to its home position.
class ActionWaitForPassengers : public Action {
 public:
  using Action::Action;

  void Init(bool returnToHomePosition);

 protected:
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  bool returnToHome = false;
};

}  // namespace vantor::realtimeoperations
