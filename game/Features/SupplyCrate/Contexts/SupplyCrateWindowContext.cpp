#include "game/Features/SupplyCrate/Contexts/SupplyCrateWindowContext.h"

#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Currency/Utils/CreditLimit.h"
#include "game/Features/SupplyCrate/Data/SupplyCrateData.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"

namespace vantor::supplycrate {

static std::string GetContentPicture(const std::string& type) {
  static const std::map<std::string, std::string> pictures{
      {"coins", "Icons/currency/credits"}, {"emeralds", "Icons/currency/emeralds"}, {"exp", "Icons/currency/experience"}};
  return pictures.contains(type) ? pictures.at(type) : "Icons/currency/gift";
}

void SupplyCrateWindowContext::Open(const SupplyCrateData& crate, bool isXmasCrate, const std::string& modelName) {
  const auto window = New<SupplyCrateWindowContext>();
  window->Locked = crate.Locked;
  window->Cost = crate.CostEm;
  window->Type = crate.Type;
  window->Amount = crate.Amount;
  window->XmasCrate = isXmasCrate;
  window->ModelName = modelName;
  window->ContentPicture = GetContentPicture(crate.Type);
  window->CloseOn(SupplyCrateEvent::Unlocked);
  GetEventManager()->RegisterListener({SupplyCrateEvent::Collect, window.Get(), &SupplyCrateWindowContext::OnCollect});
  shell::WindowManager::Instance->OpenWindow(WindowId, window);
}

void SupplyCrateWindowContext::Close(const Value&) {
  if (const auto events = GetEventManager()) events->RemoveListeners(this);
  GameWindowContext::Close(false);
}

// The server takes the emeralds only with the collection, and the balance shows them until then.
void SupplyCrateWindowContext::OnUnlockButtonClick() {
  const auto payment = New<currency::CheckBalanceData>();
  payment->Action = NewEvent(SupplyCrateEvent::Unlocked);
  payment->DoNotUpdateBalanceImmediately = true;
  const auto question = New<currency::ConfirmEmeraldsActionContext>();
  question->Question = "ConfirmEmeraldsAction.SupplyCrate.Question";
  question->Emeralds = Cost.Get();
  question->Ask(payment);
}

void SupplyCrateWindowContext::OnCollectButtonClick() {
  if (!Collected) currency::CreditLimit::Collect(Type.Get() == "coins" ? Amount.Get() : 0, NewEvent(SupplyCrateEvent::Collect));
}

void SupplyCrateWindowContext::OnCollect() {
  if (Collected) return;
  Collected = true;
  shell::WindowManager::Instance->StartRoutine(FadeOut(this));
}

Routine SupplyCrateWindowContext::FadeOut(Ptr<SupplyCrateWindowContext> self) {
  constexpr float fadingSeconds = 1;
  co_await Seconds(fadingSeconds);
  if (self->IsOpen()) self->Close();
}

}  // namespace vantor::supplycrate
