#pragma once
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionWinch.h"

namespace vantor::realtimeoperations {

// Lets the medical helicopter winch up the person below it, who then counts as rescued.
class ActionRescuePersonWithHeli : public ActionWinch {
 public:
  using ActionWinch::ActionWinch;

  void Init(const Ptr<VantorGameObject>& target);

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void OnRopeLowered() override;
  void OnRopeHeld(HelicopterComponent& helicopter) override;
};

}  // namespace vantor::realtimeoperations
