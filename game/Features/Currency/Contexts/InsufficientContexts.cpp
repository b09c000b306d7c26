#include "game/Features/Currency/Contexts/InsufficientContexts.h"

#include "game/Features/Achievements/Contexts/AchievementOverviewWindowContext.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Contexts/CurrencyContext.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Currency/Systems/CurrencySystem.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/SceneManager.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/WindowModels.h"

namespace vantor::currency {

using building::BuildingContextMenuEvent;

bool InsufficientCreditsContext::TellAhead(int credits, int emeraldsSpentBefore) {
  const int missing = credits - player::GetPlayerComponent<CurrencyComponent>()->Credits;
  if (missing <= 0) return false;
  const auto shortage = CurrencySystem::DescribeShortage(*backend::GetBackend(), missing);
  shortage->RequiredEmeralds += emeraldsSpentBefore;
  if (InsufficientEmeraldsContext::CanPay(shortage->RequiredEmeralds)) return false;
  GetEventManager()->QueueEvent(CurrencyEvent::InsufficientCredits, shortage);
  return true;
}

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

void InsufficientContext::Leave() {
  const auto events = GetEventManager();
  events->FireImmediately(BuildingContextMenuEvent::OnBuildAbort);
  shell::SceneManager::Instance->LoadingScreenManager->HideLoadingScreen();  // a briefing would cover what opens now
  events->QueueEvent(supervisors::SupervisorsEvent::DismissHint);
  events->QueueEvent(hintarrow::HintArrowEvents::ShowRequestNewEventArrow, false);
  Close(true);
}

void InsufficientContext::Decline() {
  GetEventManager()->FireImmediately(BuildingContextMenuEvent::OnBuildAbort);
  Close(false);
}

// As if the player had tapped this currency.
void InsufficientREPContext::OnConfirm() {
  GetEventManager()->QueueEvent(ui::MenuBarUIEvent::REPClicked);
  Leave();
}

// --- Emeralds

int InsufficientEmeraldsContext::GetOwned() {
  const auto balance = player::GetPlayerComponent<CurrencyComponent>();
  return balance ? balance->EMeralds : 0;
}

Ptr<shell::Window> InsufficientEmeraldsContext::Open(int costs, const std::string& name, shell::WindowManager::CloseCallback onClose) {
  auto& windows = *shell::WindowManager::Instance;
  const auto menu = shell::FindModel<ui::WindowUIContext>();
  auto window = New<InsufficientEmeraldsContext>();
  window->Costs = costs;
  window->Emeralds = GetOwned();
  window->Name = name;
  window->CanEarn = windows.IsWindowAlreadyOpen("HUD_HQ") && menu && menu->AchievementsButtonInteractable;
  return windows.OpenWindow(CurrencyContext::InsufficientEmeraldsWindowId, window, nullptr, std::move(onClose));
}

void InsufficientEmeraldsContext::OnConfirm() {
  Leave();
  ui::WindowModels::Open(achievements::AchievementOverviewWindowContext::WindowId);
}

void InsufficientEmeraldsContext::OnClose() {
  GetEventManager()->QueueEvent(CurrencyAction::CancelUseEmeralds);
  Decline();
}

}  // namespace vantor::currency
