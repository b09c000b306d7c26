#pragma once
#include "game/Core/EventData.h"
#include "game/Core/GameEvent.h"
#include "game/Core/RecordText.h"

namespace vantor::currency {

// Requests to the currency system, through which every payment goes.
ENUM(CurrencyAction, InitBalance, UseEmeralds, CheckBalance, UpdateBalance, SetBalance, AddCredits, AddEmeralds, CancelUseEmeralds,
     CheckPayment)

ENUM(CurrencyEvent, BalanceInitialized, InsufficientCredits, InsufficientEmeralds, InsufficientTYP, InsufficientREP, GainedCreditsChanged,
     Collected)

// Why the balance was updated.
ENUM(UpdateReason, None, PurchasedCredits, AutomissionForceFinish, VideoReward, DailyScoreReward, AchievementReward, SupplyCrateReward,
     ReplayEvent)

// The base of the data of all paid actions.
struct CurrencyActionData : Object {
  int CreditsCost = 0;            // what the player has agreed to pay
  int EmeraldsCost = 0;           // likewise; also those for the credits that he lacks
  bool UseEmeralds = false;       // the server takes any shortfall in emeralds
  bool RefreshesBalance = false;  // its feature reads the balance again once the server has answered
};

// Checks whether the player can pay, and queues the matching action unchanged.
struct CheckBalanceData : Object {
  Ptr<GameEvent> Action;        // queued if every balance suffices
  Ptr<GameEvent> FailedAction;  // queued if emeralds, TYP or REP are short; may be null
  int CreditsCost = 0, EmeraldsCost = 0, TYPCost = 0, REPCost = 0;
  bool DoNotUpdateBalanceImmediately = false;  // the sender refreshes the balance itself
  bool RequestBackendBalanceUpdate = false;    // reads it again after the action, which may turn out cheaper, or not to be needed
};

struct UseEmeraldsData : Object {
  Ptr<GameEvent> Action;
  Ptr<GameEvent> FailedAction;
  int Emeralds = 0;
  std::string TypeId;  // of the construction that is paid for
  bool updateBalance = true;

  std::string ToText() const override { return core::RecordText({{"Action", Action}}); }
};

struct BalanceData : Object {
  float Credits = 0, Emeralds = 0, TYP = 0, REP = 0;
  UpdateReason Reason = UpdateReason::None;
};

struct UpdateBalanceData : Object {
  explicit UpdateBalanceData(UpdateReason reason = UpdateReason::None) : Reason(reason) {}
  UpdateReason Reason;
  bool useAnalytics = true;
};

struct InsufficientCreditsData : Object {
  Ptr<GameEvent> Action;
  Ptr<GameEvent> FailedAction;
  int MissingCredits = 0;
  int RequiredEmeralds = 0;  // the price of the missing credits

  std::string ToText() const override {
    return core::RecordText({{"Action", Action}, {"MissingCredits", MissingCredits}, {"RequiredEmeralds", RequiredEmeralds}});
  }
};

// The price, and what the player has.
struct InsufficientEmeraldsData : Object {
  int Costs = 0, Emeralds = 0;

  std::string ToText() const override { return core::RecordText({{"Costs", Costs}, {"Emeralds", Emeralds}}); }
};
struct InsufficientTYPData : Object {
  int Costs = 0, TYP = 0;

  std::string ToText() const override { return core::RecordText({{"Costs", Costs}, {"TYP", TYP}}); }
};
struct InsufficientREPData : Object {
  int Costs = 0, REP = 0;

  std::string ToText() const override { return core::RecordText({{"Costs", Costs}, {"REP", REP}}); }
};

// A reward, as the player is shown it.
struct CollectedData : Object {
  int Credits = 0, Emeralds = 0, TYP = 0, REP = 0, Experience = 0;

  std::string ToText() const override {
    return core::RecordText({{"Credits", Credits}, {"Emeralds", Emeralds}, {"TYP", TYP}, {"REP", REP}, {"Experience", Experience}});
  }
};

CARRIES(CurrencyAction::UseEmeralds, Ptr<UseEmeraldsData>)
CARRIES(CurrencyAction::CheckBalance, Ptr<CheckBalanceData>)
CARRIES(CurrencyAction::UpdateBalance, Ptr<UpdateBalanceData>)
CARRIES(CurrencyAction::SetBalance, Ptr<BalanceData>)
CARRIES(CurrencyAction::AddCredits, int)  // up to the HQ's limit
CARRIES(CurrencyAction::AddEmeralds, int)
CARRIES(CurrencyAction::CheckPayment, int)  // how many paid deeds had begun before the payment

CARRIES(CurrencyEvent::InsufficientCredits, Ptr<InsufficientCreditsData>)
CARRIES(CurrencyEvent::InsufficientEmeralds, Ptr<InsufficientEmeraldsData>)
CARRIES(CurrencyEvent::InsufficientTYP, Ptr<InsufficientTYPData>)
CARRIES(CurrencyEvent::InsufficientREP, Ptr<InsufficientREPData>)
CARRIES(CurrencyEvent::GainedCreditsChanged, int)  // the player's entity
CARRIES(CurrencyEvent::Collected, Ptr<CollectedData>)

}  // namespace vantor::currency
