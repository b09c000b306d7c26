#include "game/Features/Currency/Systems/CurrencySystem.h"

#include <cmath>

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/Player/Components/PlayerComponents.h"
#include "game/Features/Player/Events/PlayerEvents.h"

namespace vantor::currency {

using backend::MessageErrorCodes;
using backend::playerstatus::UserGetResponseData;
using backend::shop::CurrencyUtils;
using player::PlayerEvent;

// In the order in which they are reported.
static constexpr std::pair<int CurrencyComponent::*, const char*> currencies[] = {{&CurrencyComponent::EMeralds, "emeralds"},
                                                                                  {&CurrencyComponent::Credits, "credits"},
                                                                                  {&CurrencyComponent::TYP, "typ"},
                                                                                  {&CurrencyComponent::REP, "rep"}};

// A server may report anything. Within this limit, two amounts can be added and compared.
static int Limit(double amount) {
  constexpr double most = 1e9;
  return static_cast<int>(std::clamp(amount, -most, most));
}

static CurrencyComponent Amounts(double credits, double emeralds, double typ, double rep) {
  CurrencyComponent amounts;
  amounts.Credits = Limit(credits);
  amounts.EMeralds = Limit(emeralds);
  amounts.TYP = Limit(typ);
  amounts.REP = Limit(rep);
  return amounts;
}

static CurrencyComponent BalanceOf(const UserGetResponseData& player) {
  return Amounts(player.Account.Credits, player.Account.Emeralds, player.Account.TYP, player.Account.REP);
}

void CurrencySystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(CurrencyAction::InitBalance, &CurrencySystem::OnInit);
  Listen(CurrencyAction::UseEmeralds, &CurrencySystem::OnUseEmeralds);
  Listen(CurrencyAction::CheckBalance, &CurrencySystem::OnCheckBalance);
  Listen(CurrencyAction::CheckPayment, &CurrencySystem::OnCheckPayment);
  Listen(CurrencyAction::UpdateBalance, &CurrencySystem::OnUpdateBalance);
  Listen(CurrencyAction::SetBalance, &CurrencySystem::OnSetBalance);
  Listen(CurrencyAction::AddCredits, &CurrencySystem::OnAddCredits);
  Listen(CurrencyAction::AddEmeralds, &CurrencySystem::OnAddEmeralds);
  Listen(PlayerEvent::Initialized, &CurrencySystem::OnUserInitialized);
}

// --- The server's balance

void CurrencySystem::OnUserInitialized(int entityId) {
  if (owned) return Logger(this).LogError("Another player was already added and used as user: {0}", playerEntityId);
  playerEntityId = entityId;
  owned = EntityManager->GetComponent<CurrencyComponent>(entityId);
  counters = EntityManager->GetComponent<player::CountersComponent>(entityId);
}

void CurrencySystem::GetPlayer(bool useCachedData, std::function<void(const UserGetResponseData&)> onReceived) {
  Backend->PlayerStatus->GetPlayer(Then([=](const Ptr<UserGetResponseData>& player) { onReceived(*player); }),
                                   Backend->DefaultError(MessageErrorCodes::BACKEND_USER_GET), useCachedData);
}

void CurrencySystem::OnInit() {
  const auto onPartLoaded = [this, missing = std::make_shared<int>(2)] {
    if (--*missing > 0) return;
    EventManager->QueueEvent(CurrencyEvent::BalanceInitialized);
    initialized = true;
  };
  const auto onGainedCredits = [=, this](int gained) {
    if (counters) CountGainedCredits(gained);
    onPartLoaded();
  };
  Backend->PlayerStatus->GetGainedCredits(Then(onGainedCredits), Backend->DefaultError(MessageErrorCodes::BACKEND_USER_COUNTER), true);
  GetPlayer(true, [=, this](const UserGetResponseData& player) {
    ApplyBalance(BalanceOf(player), UpdateReason::None, false);
    onPartLoaded();
  });
}

void CurrencySystem::OnUpdateBalance(const core::GameEvent& event) {
  const auto update = event.CastEventDataAllowNull<Ptr<UpdateBalanceData>>();
  if (!update) return Logger(this).LogError("Update balance event data can't be cast to UpdateBalanceData");
  if (!owned) return Logger(this).LogError("Can not request a updated balance for a missing user (user is null)");
  const auto onPlayer = [=, this, asked = CountChanges()](const Ptr<UserGetResponseData>& player) {
    if (CountChanges() != asked) return AskAgain(update);
    ApplyBalance(BalanceOf(*player), update->Reason, update->useAnalytics);
  };
  const auto onGainedCredits = [=, this, asked = CountChanges()](int gained) {
    if (CountChanges() == asked) CountGainedCredits(gained);
  };
  Backend->PlayerStatus->GetPlayer(Then(onPlayer), {}, false, backend::Asking::UntilAnswered);
  Backend->PlayerStatus->GetGainedCredits(Then(onGainedCredits), {}, false, backend::Asking::UntilAnswered);
}

// The answer may lack the latest change. One more will do for all who asked too early, unless they have a reason to tell.
void CurrencySystem::AskAgain(const Ptr<UpdateBalanceData>& update) {
  const bool isAsked = std::exchange(askedAgainAt, CountChanges()) == CountChanges();
  if (!isAsked || update->Reason != UpdateReason::None) EventManager->QueueEvent(CurrencyAction::UpdateBalance, update);
}

void CurrencySystem::OnSetBalance(const Ptr<BalanceData>& balance) {
  ++changes;
  ApplyBalance(Amounts(balance->Credits, balance->Emeralds, balance->TYP, balance->REP), balance->Reason, true);
}

// Above the limit nothing is added, but bought credits stay. The server may also take back what was assumed.
void CurrencySystem::OnAddCredits(int credits) {
  if (!owned) return;
  ++changes;
  const int room = std::max(0, Limit(Backend->HqLevel->GetTotalMaxCredits()) - owned->Credits);
  owned->Credits = Limit(owned->Credits + std::min(Limit(credits), room));
  EventManager->QueueEvent(PlayerEvent::PlayerBalanceUpdated, playerEntityId);
  CountGainedCredits(double(counters->GainedCredits) + credits);
}

void CurrencySystem::OnAddEmeralds(int emeralds) {
  if (!owned) return;
  ++changes;
  owned->EMeralds = Limit(double(owned->EMeralds) + emeralds);
  EventManager->QueueEvent(PlayerEvent::PlayerBalanceUpdated, playerEntityId);
}

void CurrencySystem::ApplyBalance(const CurrencyComponent& balance, UpdateReason reason, bool trackAnalytics) {
  if (!owned)
    return Logger(this).LogError("[CurrencySystem] OnPlayerBalanceReceived: The user is NULL? Can not update balance on user instance");
  const CurrencyComponent before = *owned;
  *owned = balance;
  EventManager->QueueEvent(PlayerEvent::PlayerBalanceUpdated, playerEntityId);
  if (trackAnalytics) TrackGains(before, reason);
}

// Only the server knows what counts: a refund does not, and a reward above the limit does.
void CurrencySystem::CountGainedCredits(double gained) {
  const int before = std::exchange(counters->GainedCredits, Limit(gained));
  if (initialized && counters->GainedCredits != before) EventManager->QueueEvent(CurrencyEvent::GainedCreditsChanged, playerEntityId);
}

// --- Paying

void CurrencySystem::OnCheckBalance(const Ptr<CheckBalanceData>& data) {
  if (const auto payment = data->Action ? data->Action->CastEventDataAllowNull<Ptr<CurrencyActionData>>() : nullptr) {
    payment->CreditsCost = data->CreditsCost;
    payment->EmeraldsCost = data->EmeraldsCost;
  }
  CheckBalance(Amounts(data->CreditsCost, data->EmeraldsCost, data->TYPCost, data->REPCost), data->Action, data->FailedAction,
               !data->DoNotUpdateBalanceImmediately);
  if (data->RequestBackendBalanceUpdate) EventManager->QueueEvent(CurrencyAction::UpdateBalance, New<UpdateBalanceData>());
}

// Takes all credits, and emeralds for the rest. The server reports the exact price afterwards.
void CurrencySystem::OnUseEmeralds(const Ptr<UseEmeraldsData>& data) {
  if (const auto payment = data->Action->CastEventDataAllowNull<Ptr<CurrencyActionData>>()) {
    payment->UseEmeralds = true;
    payment->EmeraldsCost = data->Emeralds;
  }
  CheckBalance(Amounts(owned ? owned->Credits : 0, data->Emeralds, 0, 0), data->Action, data->FailedAction, true);
  if (data->updateBalance) EventManager->QueueEvent(CurrencyAction::UpdateBalance, New<UpdateBalanceData>());
}

void CurrencySystem::CheckBalance(const CurrencyComponent& costs, const Ptr<GameEvent>& action, const Ptr<GameEvent>& failedAction,
                                  bool updateBalanceImmediately) {
  if (!CanPay(costs, action, failedAction)) return;
  TrackCurrencyUsage(costs, *action);
  EventManager->QueueEvent(*action);
  if (!updateBalanceImmediately) return;
  constexpr float secondsToAct = 1;
  EventManager->FireDelayed(secondsToAct, CurrencyAction::CheckPayment, int(PaidDeeds));
  ++changes;
  ApplyBalance(Amounts(owned->Credits - costs.Credits, owned->EMeralds - costs.EMeralds, owned->TYP - costs.TYP, owned->REP - costs.REP),
               UpdateReason::None, false);
}

// What was paid for may not be possible any more. Otherwise the deed corrects the balance once the server has answered.
void CurrencySystem::OnCheckPayment(int deedsBefore) {
  if (PaidDeeds == deedsBefore) EventManager->QueueEvent(CurrencyAction::UpdateBalance, New<UpdateBalanceData>());
}

template <class Shortage>
static bool ReportShortage(core::EventManager& events, EventWith<std::type_identity_t<Ptr<Shortage>>> event, int costs,
                           int Shortage::* amount, int owned) {
  if (costs <= owned) return false;
  auto shortage = New<Shortage>();
  shortage->Costs = costs;
  (*shortage).*amount = owned;
  events.QueueEvent(event, shortage);
  return true;
}

// Emeralds can pay for missing credits, which is offered only if nothing else is missing. The failed action then waits for the player's
// answer.
bool CurrencySystem::CanPay(const CurrencyComponent& costs, const Ptr<GameEvent>& action, const Ptr<GameEvent>& failedAction) {
  bool lacks = !owned;
  if (!owned) {
    Logger(this).LogError("Nobody can pay before the player is loaded");
  } else {
    lacks |= ReportShortage(*EventManager, CurrencyEvent::InsufficientEmeralds, costs.EMeralds, &InsufficientEmeraldsData::Emeralds,
                            owned->EMeralds);
    lacks |= ReportShortage(*EventManager, CurrencyEvent::InsufficientTYP, costs.TYP, &InsufficientTYPData::TYP, owned->TYP);
    lacks |= ReportShortage(*EventManager, CurrencyEvent::InsufficientREP, costs.REP, &InsufficientREPData::REP, owned->REP);
  }
  if (lacks && failedAction) EventManager->QueueEvent(*failedAction);
  if (lacks || costs.Credits <= owned->Credits) return !lacks;

  const auto shortage = DescribeShortage(*Backend, costs.Credits - owned->Credits);
  shortage->Action = action;
  shortage->FailedAction = failedAction;
  EventManager->QueueEvent(CurrencyEvent::InsufficientCredits, shortage);
  return false;
}

Ptr<InsufficientCreditsData> CurrencySystem::DescribeShortage(const backend::IBackend& backend, int missingCredits) {
  auto shortage = New<InsufficientCreditsData>();
  shortage->MissingCredits = missingCredits;
  shortage->RequiredEmeralds = CurrencyUtils::GetEmeraldsForMissing(backend, missingCredits);
  return shortage;
}

// --- Reports

void CurrencySystem::TrackCurrencyUsage(const CurrencyComponent& costs, const GameEvent& action) {
  if (costs.EMeralds > 0) Logger(this).LogInfo("<color=magenta>{0} Emeralds used</color>", costs.EMeralds);
  if (costs.Credits > 0) Logger(this).LogInfo("<color=magenta>{0} Credits used</color>", costs.Credits);
  for (const auto& [amount, name] : currencies) {
    if (costs.*amount < 1) continue;
    analytics::TrackFeature(*EventManager, std::string("currency.") + name, "used", action.EventType.Type->ToName(action.EventType.Number),
                            costs.*amount);
  }
}

void CurrencySystem::TrackGains(const CurrencyComponent& before, UpdateReason reason) {
  for (const auto& [amount, name] : currencies) {
    const int gain = (*owned).*amount - before.*amount;
    if (gain <= 0 && reason == UpdateReason::None) continue;
    analytics::TrackGameEvent(*EventManager, std::string("currency.") + name + ".received", {{name, gain}, {"reason", ToName(reason)}});
  }
}

}  // namespace vantor::currency
