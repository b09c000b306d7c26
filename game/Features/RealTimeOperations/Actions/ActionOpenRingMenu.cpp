#include "game/Features/RealTimeOperations/Actions/ActionOpenRingMenu.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/SelectionManagement.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::realtimeoperations {

ActionResult ActionOpenRingMenu::UpdateAction(float) {
  const auto& session = GameSession::Instance();
  const auto caller = GetOwner<VantorMobileObject>();
  const auto windows = shell::WindowManager::Instance.Lock();
  const bool isMenuOpen = windows && windows->IsWindowAlreadyOpen(ui::RingMenuContext::WindowId);
  if (isMenuOpen || !caller || session.SelectedObject != caller.Get() || session.PendingOrder->GetCommand()) return AR_DONE;
  if (timeActive < waitTime) return AR_CONTINUE;

  if (caller->IsSquad() && caller->BecameVisible) {
    Logger(this).LogDebug("ActionOpenRingMenu: Open ring menu");
    SelectionManagement::ShowCommands(caller);
  }
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
