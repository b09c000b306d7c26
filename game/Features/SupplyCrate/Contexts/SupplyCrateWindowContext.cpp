#include "game/Features/SupplyCrate/Contexts/SupplyCrateWindowContext.h"

#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"

namespace vantor::supplycrate {

// The server takes the emeralds only with the collection.
void SupplyCrateWindowContext::OnUnlockButtonClick() {
  currency::ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.SupplyCrate.Question", "ConfirmEmeraldsAction.Title", Cost, New<GameEvent>(SupplyCrateEvent::Unlocked));
}

void SupplyCrateWindowContext::OnCollectButtonClick() {
  if (Collected) return;
  Collected = true;
  GetEventManager()->QueueEvent(SupplyCrateEvent::Collect);
}

}  // namespace vantor::supplycrate
