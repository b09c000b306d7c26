#pragma once
#include "game/Features/Tutorial/Steps/TutorialHintController.h"

namespace vantor::tutorial {

// Points at the HQ building and its ring menu between the errand's reward and the next operations.
class TutorialStep06HintController : public TutorialHintController {
 protected:
  void SetEventListeners() override;

 private:
  bool IsGuiding() const { return IsInStep({TutorialStepEvent::TutorialStep06_03, TutorialStepEvent::TutorialStep06_04}); }
  void SetHintArrowOnHQ();
  void OnRingMenuOpen(const core::GameEvent& event);
  void OnRingMenuClosed();
  void OnWindowOpened();
  void OnWindowClosed();

  bool windowOpened = false;
};

}  // namespace vantor::tutorial
