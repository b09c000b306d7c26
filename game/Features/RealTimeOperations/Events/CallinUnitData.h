#pragma once
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::realtimeoperations {

// Calls one unit into the running operation.
struct CallinUnitData : currency::CurrencyActionData {
  std::string UnitType;
  int CreditsCost = 0;

  CallinUnitData() { RefreshesBalance = true; }
};

// Calls everything that the operation still needs at once, at a higher price.
struct FastAlarmData : currency::CurrencyActionData {
  std::map<std::string, int> Units;    // by type
  int CreditsCost = 0, Surcharge = 0;  // the cost includes the surcharge

  FastAlarmData() { RefreshesBalance = true; }
};

}  // namespace vantor::realtimeoperations
