#include "game/Features/Tutorial/Systems/OneTimeHintBase.h"

#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::tutorial {

bool OneTimeHintBase::PlayHint() {
  EventManager->QueueEvent(OneTimeHintEvents::ShowHint, HintId);
  return false;
}

}  // namespace vantor::tutorial
