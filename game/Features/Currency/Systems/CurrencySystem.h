#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Player/Components/PlayerComponents.h"

namespace vantor::backend::playerstatus {
struct UserGetResponseData;
}

namespace vantor::currency {

// Mirrors the player's balance on the server. Every payment goes through here: if the player can pay, the price is deducted and the action
// runs; otherwise the shortfall is reported.
class CurrencySystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  // Also with the emeralds that can make up for the missing credits.
  static Ptr<InsufficientCreditsData> DescribeShortage(const backend::IBackend& backend, int missingCredits);
  FIELDS(CurrencySystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnUserInitialized(int entityId);
  void OnUseEmeralds(const Ptr<UseEmeraldsData>& data);
  void OnCheckBalance(const Ptr<CheckBalanceData>& data);
  void OnCheckPayment(int deedsBefore);
  void OnUpdateBalance(const core::GameEvent& event);
  int CountChanges() const { return changes + PaidDeeds; }  // what is paid for reaches the server only when its deed begins
  void AskAgain(const Ptr<UpdateBalanceData>& update);
  void OnSetBalance(const Ptr<BalanceData>& balance);
  void OnAddCredits(int credits);
  void OnAddEmeralds(int emeralds);

  void GetPlayer(bool useCachedData, std::function<void(const backend::playerstatus::UserGetResponseData&)> onReceived);
  void CheckBalance(const CurrencyComponent& costs, const Ptr<GameEvent>& action, const Ptr<GameEvent>& failedAction,
                    bool updateBalanceImmediately);
  bool CanPay(const CurrencyComponent& costs, const Ptr<GameEvent>& action, const Ptr<GameEvent>& failedAction);
  void ApplyBalance(const CurrencyComponent& balance, UpdateReason reason, bool trackAnalytics);
  void CountGainedCredits(double gained);
  void TrackCurrencyUsage(const CurrencyComponent& costs, const GameEvent& action);
  void TrackGains(const CurrencyComponent& before, UpdateReason reason);

  int playerEntityId = 0;
  Ptr<CurrencyComponent> owned;  // null until the player is loaded
  Ptr<player::CountersComponent> counters;
  int changes = 0;           // that were shown before the server had booked them
  int askedAgainAt = 0;      // the number of changes when the balance was last asked for again
  bool initialized = false;  // gained credits are only announced after this
};

}  // namespace vantor::currency
