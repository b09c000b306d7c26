#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"

#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::currency {

Ptr<shell::Window> ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(const std::string& question, const std::string& title,
                                                                                int emeralds, const Ptr<GameEvent>& action,
                                                                                shell::WindowManager::CloseCallback onClose,
                                                                                const std::string& name) {
  auto check = New<CheckBalanceData>();
  check->Action = action;
  check->EmeraldsCost = emeralds;
  check->RequestBackendBalanceUpdate = true;
  auto window = New<ConfirmEmeraldsActionContext>();
  window->Question = question;
  window->Title = title;
  window->Name = name;
  window->Emeralds = emeralds;
  window->Action = core::NewEvent(CurrencyAction::CheckBalance, check);
  return shell::WindowManager::Instance->OpenWindow(ConfirmEmeraldsActionWindowId, window, nullptr, std::move(onClose));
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
