#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class Human;
class SimpleObject;

// Runs on a hydrant for as long as a firefighter's hose is linked to it, and so marks it as taken. Its target is the firefighter.
class ActionHydrantInUse : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<Human>& firefighter);
  static void Release(SimpleObject& hydrant, const Human& firefighter);  // unless another firefighter has taken it meanwhile

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
