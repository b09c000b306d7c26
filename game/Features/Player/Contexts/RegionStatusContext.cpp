/*
 * Keeps the money strip in step with the player's balance and animates the credit number. A
 * balance event copies the currency component into the properties; from then on Update moves
 * ViewCreditValue towards Credits frame by frame, while ShowCredits keeps AdditiveCreditValue at
 * what is still to be counted. Taps on the counters queue events, and a tap on the flag also opens
 * the flag chooser.
 */
#include "game/Features/Player/Contexts/RegionStatusContext.h"

#include <cmath>

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Flags/Contexts/SelectFlagContext.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/RealTimeOperations/Data/OperationPhase.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WindowManager.h"

namespace vantor::player {

void RegionStatusContext::SetEventListeners() {
  Listen(PlayerEvent::PlayerBalanceUpdated, &RegionStatusContext::OnPlayerBalanceUpdated);
  Listen(PlayerEvent::PlayerFlagUpdated, &RegionStatusContext::OnPlayerFlagUpdated);
  Listen(hqlevel::HqLevelEvent::MaxCreditsUpdated, &RegionStatusContext::OnMaxCreditsUpdated);
}

void RegionStatusContext::OnPlayerBalanceUpdated(int entityId) {
  const auto balance = EntityManager->GetComponent<currency::CurrencyComponent>(entityId);
  if (!balance) return Logger<RegionStatusContext>().LogError("No currency component found in entity {0}", entityId);
  Credits = balance->Credits;
  EMeralds = balance->EMeralds;
  TYP = balance->TYP;
  REP = balance->REP;
  // The first balance is shown at once, up to MaxCreditValue. If it lies above that, the next
  // Update counts up the rest.
  if (std::exchange(firstBalanceUpdate, false)) return void(ViewCreditValue = std::min<int>(Credits, MaxCreditValue));
  AdditiveCreditValue = Credits - ViewCreditValue;
  creditsFraction = 0;
}

// Gained credits are counted up, quickly at first; spent ones go at once.
void RegionStatusContext::Update(float seconds) {
  GameContext::Update(seconds);
  const int difference = Credits - ViewCreditValue;
  if (difference < 0) return ShowCredits(Credits);
  if (difference == 0) return;
  const auto missing = static_cast<float>(difference);
  // With 1000 missing and a frame of 0.1 s, 80 are added. With 3 missing the minimum of 5 per
  // second gives 0.5 a frame, which would round down to 0 forever if the fraction were not carried
  // over.
  const float step = std::min(std::max(missing * 0.8f, 5.f) * seconds, missing) + creditsFraction;
  creditsFraction = step - std::floor(step);
  ShowCredits(std::min<int>(Credits, ViewCreditValue + static_cast<int>(step)));
}

void RegionStatusContext::ShowCredits(int credits) {
  ViewCreditValue = credits;
  AdditiveCreditValue = Credits - credits;
}

void RegionStatusContext::OpenShop(EventWith<> counter) {
  if (realtimeoperations::CurrentOperation::IsDecided()) return;
  EventManager->QueueEvent(counter);
  EventManager->QueueEvent(hintarrow::HintArrowEvents::ShowRequestNewEventArrow, false);
}

void RegionStatusContext::OnRegionStatusFlagClicked() {
  EventManager->QueueEvent(ui::MenuBarUIEvent::FlagClicked);
  const auto chooser = shell::FindModel<PlayerStatusContext>()->Flags.Get();
  // Preselects the flag now shown, if the chooser has it, before the window opens.
  if (const auto flag = chooser->GetFlag(Flag)) chooser->OnSelectFlag(flag);
  shell::WindowManager::Instance->OpenWindow(flags::SelectFlagContext::WindowId, chooser);
}

}  // namespace vantor::player
