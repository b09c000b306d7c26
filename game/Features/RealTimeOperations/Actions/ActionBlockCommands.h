#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Makes a person refuse commands, or take them again.
class ActionBlockCommands : public Action {
 public:
  using Action::Action;

  bool BlockCommands = false;

  void Init(bool block) { BlockCommands = block; }

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
