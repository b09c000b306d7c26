#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"

#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::currency {

void ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(const std::string& question, const std::string& title, int emeralds,
                                                                  const Ptr<GameEvent>& action) {
  auto check = New<CheckBalanceData>();
  check->Action = action;
  check->EmeraldsCost = emeralds;
  check->DoNotUpdateBalanceImmediately = true;
  auto window = New<ConfirmEmeraldsActionContext>();
  window->Question = question;
  window->Title = title;
  window->Emeralds = emeralds;
  window->Action = New<core::GameEvent>(CurrencyAction::CheckBalance, check);
  shell::WindowManager::Instance->OpenWindow(ConfirmEmeraldsActionWindowId, window);
}

void ConfirmEmeraldsActionContext::OnConfirm() {
  GetEventManager()->QueueEvent(*Action);
  Close(true);
}

void ConfirmEmeraldsActionContext::OnClose() {
  GetEventManager()->QueueEvent(CurrencyAction::CancelUseEmeralds);
  Close(false);
}

}  // namespace vantor::currency
