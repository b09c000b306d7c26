#pragma once
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionWinch.h"

namespace vantor::realtimeoperations {

// Lets the rescue helicopter unit winch a person aboard.
class ActionLoadPassengerInHelicopter : public ActionWinch {
 public:
  using ActionWinch::ActionWinch;

  void Init(const Ptr<Human>& person);  // reserves the person

  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;
  void OnRopeHeld(HelicopterComponent& helicopter) override;
};

}  // namespace vantor::realtimeoperations
