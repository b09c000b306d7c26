#pragma once
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::realtimeoperations {

// Calls one unit into the running operation.
struct CallinUnitData : currency::CurrencyActionData {
  std::string UnitType;
  int CreditsCost = 0;
};

}  // namespace vantor::realtimeoperations
