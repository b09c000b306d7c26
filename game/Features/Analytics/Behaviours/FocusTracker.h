#pragma once
#include "engine/Input/Input.h"
#include "game/Shell/EventManagerOperator.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::analytics {

// Notifies the game immediately when its window gains or loses the focus.
class FocusTracker : public shell::EventManagerOperator {
 public:
  void OnUpdate() override {
    if (!EventManager) return;
    for (const auto notice : Input::GetFrame().Notices) {
      if (notice == WindowNotice::FocusGained) EventManager->FireImmediately(shell::FocusEvent::FocusRecived);
      if (notice == WindowNotice::FocusLost) EventManager->FireImmediately(shell::FocusEvent::FocusLost);
    }
  }
  FIELDS(FocusTracker, BASE(EventManagerOperator))
};

}  // namespace vantor::analytics
