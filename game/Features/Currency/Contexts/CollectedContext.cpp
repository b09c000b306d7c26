#include "game/Features/Currency/Contexts/CollectedContext.h"

#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Currency/Utils/CreditLimit.h"
#include "game/Shell/WindowManager.h"

namespace vantor::currency {

void CollectedContext::Show(const CollectedData& collected) {
  auto& windows = *shell::WindowManager::Instance;
  const auto open = windows.GetWindow(WindowId);
  const auto window = open ? As<CollectedContext>(open->Context) : New<CollectedContext>();
  window->Add(collected);
  if (open) return;
  windows.OpenWindow(WindowId, window);
  windows.StartRoutine(CloseSoon(window));
}

void CollectedContext::Add(const CollectedData& collected) {
  Credits = Credits + std::min(collected.Credits, CreditLimit::GetRoom());
  Emeralds = Emeralds + collected.Emeralds;
  TYP = TYP + collected.TYP;
  REP = REP + collected.REP;
  Experience = Experience + collected.Experience;
}

Routine CollectedContext::CloseSoon(Ptr<CollectedContext> self) {
  constexpr float shownSeconds = 2;
  co_await Seconds(shownSeconds);
  if (self->IsOpen()) self->Close();
}

}  // namespace vantor::currency
