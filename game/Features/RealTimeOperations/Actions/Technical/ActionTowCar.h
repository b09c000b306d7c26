#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class TowWinch;

// The tow truck loads a wreck onto its ramp, which removes the wreck from the scene.
class ActionTowCar : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void Init(const Ptr<VantorGameObject>& target);
  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  void LoadWreck() const;

  Ref<TowWinch> winch;
};

}  // namespace vantor::realtimeoperations
