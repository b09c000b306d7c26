#pragma once
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::realtimeoperations {

// Calls one unit into the running operation.
struct CallinUnitData : currency::CurrencyActionData {
  std::string UnitType;

  CallinUnitData() { RefreshesBalance = true; }
};

// Calls everything that the operation still needs at once, at a higher price.
struct FastAlarmData : currency::CurrencyActionData {
  std::map<std::string, int> Units;  // by type
  int Surcharge = 0;                 // is part of the cost

  FastAlarmData() { RefreshesBalance = true; }
};

}  // namespace vantor::realtimeoperations
