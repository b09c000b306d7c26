#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"

#include "game/Features/Currency/Contexts/InsufficientContexts.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::currency {

Ptr<shell::Window> ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(const std::string& question, const std::string& title,
                                                                                PriceFinder findPrice, const Ptr<GameEvent>& action,
                                                                                const std::string& name,
                                                                                shell::WindowManager::CloseCallback onClose) {
  auto check = New<CheckBalanceData>();
  check->Action = action;
  check->RequestBackendBalanceUpdate = true;
  auto window = New<ConfirmEmeraldsActionContext>();
  window->Question = question;
  window->Title = title;
  window->Name = name;
  window->FindPrice = std::move(findPrice);
  return window->Ask(check, std::move(onClose));
}

Ptr<shell::Window> ConfirmEmeraldsActionContext::Ask(const Ptr<CheckBalanceData>& check, shell::WindowManager::CloseCallback onClose) {
  if (FindPrice) Emeralds = FindPrice();
  if (FindPrice && Emeralds == 0) {  // it has just become free
    if (onClose) onClose(false);
    return nullptr;
  }
  if (!InsufficientEmeraldsContext::CanPay(Emeralds)) return InsufficientEmeraldsContext::Open(Emeralds, Name, std::move(onClose));
  payment = check;
  payment->EmeraldsCost = Emeralds;
  Action = core::NewEvent(CurrencyAction::CheckBalance, payment);
  HasUpdate = bool(FindPrice);
  return shell::WindowManager::Instance->OpenWindow(ConfirmEmeraldsActionWindowId, this, nullptr, std::move(onClose));
}

// What costs more than before is another thing: the one that was asked about is done.
void ConfirmEmeraldsActionContext::Update(float) {
  const int price = FindPrice();
  if (price == Emeralds || Window->IsClosing) return;
  if (price == 0 || price > Emeralds) return Close(false);
  payment->EmeraldsCost = price;
  Emeralds = price;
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
