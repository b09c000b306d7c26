/*
 * Closes the level-up window and queues a one-time hint for levels 2 and 3; other levels queue
 * none.
 */
#include "game/Features/Upgrading/Contexts/HqLevelUpWindowContext.h"

#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::upgrading {

void HqLevelUpWindowContext::OnClose() {
  using tutorial::OneTimeHintEvents;
  Close(true);
  if (Level == 2) GetEventManager()->QueueEvent(OneTimeHintEvents::BuildTLF);
  if (Level == 3) GetEventManager()->QueueEvent(OneTimeHintEvents::UpgradeDepot);
}

}  // namespace vantor::upgrading
