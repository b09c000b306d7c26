#pragma once
#include "game/Shell/EventManagerOperator.h"

namespace vantor::diagnostics {

// Stands in for the windows of a test HUD: it logs what each button would open.
class TestDialogManager : public shell::EventManagerOperator {
 public:
  FIELDS(TestDialogManager, BASE(EventManagerOperator))

 private:
  void Init() override;
  void OnClicked(const core::GameEvent& event);
};

}  // namespace vantor::diagnostics
