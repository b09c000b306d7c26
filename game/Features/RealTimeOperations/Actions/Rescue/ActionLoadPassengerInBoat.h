#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class Human;

// Lets the rescue boat take a drowning person aboard.
class ActionLoadPassengerInBoat : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void Init(const Ptr<Human>& person);  // reserves the person

  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;
};

}  // namespace vantor::realtimeoperations
