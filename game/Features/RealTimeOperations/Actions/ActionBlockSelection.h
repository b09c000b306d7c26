#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Sets whether a person can be selected. Despite the name, true makes it selectable.
class ActionBlockSelection : public Action {
 public:
  using Action::Action;

  bool BlockSelection = false;

  void Init(bool selectable) { BlockSelection = selectable; }

 protected:
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
