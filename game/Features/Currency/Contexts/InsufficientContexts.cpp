#include "game/Features/Currency/Contexts/InsufficientContexts.h"

#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Shell/SceneManager.h"

namespace vantor::currency {

using building::BuildingContextMenuEvent;

void InsufficientCreditsContext::OnConfirm() {
  auto payment = New<UseEmeraldsData>();
  payment->Action = Action;
  payment->FailedAction = FailedAction;
  payment->Emeralds = Emeralds;
  const auto paid = Action->CastEventDataAllowNull<Ptr<CurrencyActionData>>();
  payment->updateBalance = !paid || !paid->RefreshesBalance;
  GetEventManager()->QueueEvent(CurrencyAction::UseEmeralds, payment);
  Close(true);
}

void InsufficientCreditsContext::OnClose() {
  if (FailedAction) GetEventManager()->QueueEvent(*FailedAction);
  GetEventManager()->QueueEvent(CurrencyAction::CancelUseEmeralds);
  Close(false);
}

void InsufficientContext::GoToShop(EventWith<> counter) {
  const auto events = GetEventManager();
  events->FireImmediately(BuildingContextMenuEvent::OnBuildAbort);
  shell::SceneManager::Instance->LoadingScreenManager->HideLoadingScreen();  // a briefing would cover the shop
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
