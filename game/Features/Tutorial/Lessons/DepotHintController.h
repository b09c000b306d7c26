#pragma once
#include "game/Features/Tutorial/Steps/TutorialHintController.h"

namespace vantor::tutorial {

// While a sub-step waits for a depot, points at the depot, then at its menu's finish button, then at the button that pays.
class DepotHintController : public TutorialHintController {
 public:
  DepotHintController(TutorialStepEvent waiting, std::string typeId) : waiting(waiting), typeId(std::move(typeId)) {}

 protected:
  void SetEventListeners() override;

 private:
  void PointAtDepot();
  void OnSelectionChanged(const core::GameEvent& event);
  void OnRingMenuClosed();
  void OnFinishBuildWindowOpened();
  void OnFinishBuildWindowClosed();

  TutorialStepEvent waiting;
  std::string typeId;
  bool finishBuildingWindowOpened = false;
};

}  // namespace vantor::tutorial
