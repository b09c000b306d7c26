#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class SimpleObject;

// A unit operates the object that it stands at for a set time. Only one unit ever gets to use it.
class ActionUseMissionObject : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<SimpleObject>& target);

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
