#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class Human;

// Lets the rescue boat take a drowning person aboard.
class ActionLoadPassengerInBoat : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<Human>& person);  // reserves the person

  std::optional<float> GetProgress() const override;
  void CancelAction() override { FinishAction(); }
  void DeleteAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  float rescueDrowningTime = 0;  // seconds
};

}  // namespace vantor::realtimeoperations
