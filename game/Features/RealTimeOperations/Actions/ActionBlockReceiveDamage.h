#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Makes a person invulnerable, or vulnerable again.
class ActionBlockReceiveDamage : public Action {
 public:
  using Action::Action;

  bool BlockReceiveDamage = false;

  void Init(bool block) { BlockReceiveDamage = block; }

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
