#include "game/Features/Currency/Contexts/CurrencyContext.h"

#include "game/Core/Localization.h"
#include "game/Features/Currency/Contexts/CollectedContext.h"
#include "game/Features/Currency/Contexts/InsufficientContexts.h"
#include "game/Shell/WindowManager.h"

namespace vantor::currency {

void CurrencyContext::SetEventListeners() {
  Listen(CurrencyEvent::InsufficientEmeralds, &CurrencyContext::OnInsufficientEmeralds);
  Listen(CurrencyEvent::InsufficientCredits, &CurrencyContext::OnInsufficientCredits);
  Listen(CurrencyEvent::InsufficientTYP, &CurrencyContext::OnInsufficientTYP);
  Listen(CurrencyEvent::InsufficientREP, &CurrencyContext::OnInsufficientREP);
  Listen(CurrencyEvent::Collected, &CurrencyContext::OnCollected);
}

static void Open(const char* windowId, const Ptr<Context>& context) { shell::WindowManager::Instance->OpenWindow(windowId, context); }

void CurrencyContext::OnInsufficientCredits(const Ptr<InsufficientCreditsData>& shortage) {
  // the player is already deciding on another payment
  if (shell::WindowManager::Instance->IsWindowAlreadyOpen(InsufficientCreditsWindowId)) {
    if (shortage->FailedAction) EventManager->QueueEvent(*shortage->FailedAction);
    return;
  }
  auto window = New<InsufficientCreditsContext>();
  window->Action = shortage->Action;
  window->FailedAction = shortage->FailedAction;
  window->Credits = shortage->MissingCredits;
  const bool canPay = InsufficientEmeraldsContext::CanPay(shortage->RequiredEmeralds);
  window->Emeralds = canPay ? shortage->RequiredEmeralds : 0;
  window->Text = Localization::Format(canPay ? "Insufficient.Credits.Text" : "Insufficient.Credits.Earn", shortage->MissingCredits);
  Open(InsufficientCreditsWindowId, window);
}

void CurrencyContext::OnInsufficientEmeralds(const Ptr<InsufficientEmeraldsData>& shortage) {
  InsufficientEmeraldsContext::Open(shortage->Costs);
}

void CurrencyContext::OnInsufficientTYP() { Open(InsufficientTYPWindowId, New<InsufficientTYPContext>()); }
void CurrencyContext::OnInsufficientREP() { Open(InsufficientREPWindowId, New<InsufficientREPContext>()); }

void CurrencyContext::OnCollected(const Ptr<CollectedData>& collected) { CollectedContext::Show(*collected); }

}  // namespace vantor::currency
