#include "game/Features/Currency/Contexts/InsufficientContexts.h"

#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"

namespace vantor::currency {

using building::BuildingContextMenuEvent;
using operations::RealTimeOperationEvent;

void InsufficientCreditsContext::OnConfirm() {
  auto payment = New<UseEmeraldsData>();
  payment->Action = Action;
  payment->FailedAction = FailedAction;
  payment->Emeralds = Emeralds;
  // A call-in refreshes the balance itself once the server has responded.
  payment->updateBalance = Action->EventType != RealTimeOperationEvent::UnitCallInPresetCheckedBalance &&
                           Action->EventType != RealTimeOperationEvent::UnitCallInRequestTypeCheckedBalance;
  GetEventManager()->QueueEvent(CurrencyAction::UseEmeralds, payment);
  Close(true);
}

void InsufficientCreditsContext::OnClose() {
  if (FailedAction) GetEventManager()->QueueEvent(*FailedAction);
  GetEventManager()->QueueEvent(CurrencyAction::CancelUseEmeralds);
  Close(false);
}

void InsufficientContext::GoToShop(ui::MenuBarUIEvent counter) {
  const auto events = GetEventManager();
  events->FireImmediately(BuildingContextMenuEvent::OnBuildAbort);
  events->QueueEvent(counter);
  events->QueueEvent(supervisors::SupervisorsEvent::DismissHint);
  events->QueueEvent(hintarrow::HintArrowEvents::ShowRequestNewEventArrow, false);
  Close(true);
}

void InsufficientContext::Decline() {
  GetEventManager()->FireImmediately(BuildingContextMenuEvent::OnBuildAbort);
  Close(false);
}

void InsufficientEmeraldsContext::OnClose() {
  GetEventManager()->QueueEvent(CurrencyAction::CancelUseEmeralds);
  Decline();
}

}  // namespace vantor::currency
