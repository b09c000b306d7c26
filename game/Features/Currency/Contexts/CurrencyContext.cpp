#include "game/Features/Currency/Contexts/CurrencyContext.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Core/Localization.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Contexts/CollectedContext.h"
#include "game/Features/Currency/Contexts/InsufficientContexts.h"
#include "game/Features/Player/Data/PlayerEntity.h"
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

// What the HQ can't hold can't be earned either.
static std::string TellHowToEarn(int missingCredits) {
  const auto& levels = *GetBackend()->HqLevel;
  const auto balance = player::GetPlayerComponent<CurrencyComponent>();
  const int level = levels.GetLevelThatHolds(missingCredits + (balance ? balance->Credits : 0));
  return level > levels.GetCurrentHQLevel() ? Localization::Format("Insufficient.Credits.HqLevel", level)
                                            : Localization::Format("Insufficient.Credits.Earn", missingCredits);
}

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
  window->Text =
      canPay ? Localization::Format("Insufficient.Credits.Text", shortage->MissingCredits) : TellHowToEarn(shortage->MissingCredits);
  Open(InsufficientCreditsWindowId, window);
}

void CurrencyContext::OnInsufficientEmeralds(const Ptr<InsufficientEmeraldsData>& shortage) {
  InsufficientEmeraldsContext::Open(shortage->Costs);
}

void CurrencyContext::OnInsufficientTYP() { Open(InsufficientTYPWindowId, New<InsufficientTYPContext>()); }
void CurrencyContext::OnInsufficientREP() { Open(InsufficientREPWindowId, New<InsufficientREPContext>()); }

void CurrencyContext::OnCollected(const Ptr<CollectedData>& collected) { CollectedContext::Show(*collected); }

}  // namespace vantor::currency
