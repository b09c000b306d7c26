#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// The rescue dog gets its treat from its handler, after which it can search again.
class ActionEatTasty : public Action {
 public:
  static constexpr float EatTime = 3;

  ActionEatTasty(const Ptr<VantorGameObject>& dog, ActionInsertMode mode);

  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { SetBusy(false); }

 private:
  void SetBusy(bool isBusy);
};

}  // namespace vantor::realtimeoperations
