#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class Human;

// Takes a person who stands next to the owner aboard for decontamination.
class ActionDeconPerson : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<Human>& person);

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
};

}  // namespace vantor::realtimeoperations
