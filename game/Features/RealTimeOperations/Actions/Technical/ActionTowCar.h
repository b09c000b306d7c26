#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

// The tow truck loads a wreck onto its ramp, which removes the wreck from the scene.
class ActionTowCar : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void Init(const Ptr<VantorGameObject>& target);

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  void LoadWreck() const;
};

}  // namespace vantor::realtimeoperations
