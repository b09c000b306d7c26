#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class SimpleObject;

// A firefighter unscrews his hose and rolls it up. The link to the hydrant ends as soon as the action is queued.
class ActionDetachHose : public Action {
 public:
  using Action::Action;

  void Init();
  void DeleteAction() override { PackUp(); }

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  enum class State { DetachHose, TakeEquipment, IdleEquipped };

  void Enter(State state, float longestSeconds);
  void PackUp() const;

  Ref<SimpleObject> Hydrant;
  State actionState = State::DetachHose;
  float nextState = 0;  // seconds until the state ends even if the animator doesn't follow
};

}  // namespace vantor::realtimeoperations
