#pragma once
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::tutorial {

// Reports a first encounter whenever its object is shown.
class SendOneTimeHintOnEnable : public shell::EventManagerOperator {
 public:
  OneTimeHintEvents oneTimeHintEvent = OneTimeHintEvents::FirstMission;

  SendOneTimeHintOnEnable() { AddListenersOnStart = false; }
  void OnEnable() override {
    EventManagerOperator::OnEnable();
    if (EventManager) EventManager->QueueEvent(oneTimeHintEvent);
  }
  FIELDS(SendOneTimeHintOnEnable, BASE(EventManagerOperator), oneTimeHintEvent)
};

}  // namespace vantor::tutorial
