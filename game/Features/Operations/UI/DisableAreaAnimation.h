#pragma once
#include "game/Shell/EventManagerOperator.h"

namespace vantor::operations {

// Ends the highlight of new areas when the tween on its object has played.
class DisableAreaAnimation : public shell::EventManagerOperator {
 public:
  void OnWake() override;
  void SendDisableAreaAnimationEvent();
  FIELDS(DisableAreaAnimation, BASE(shell::EventManagerOperator), SendDisableAreaAnimationEvent)
};

}  // namespace vantor::operations
