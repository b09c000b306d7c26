#pragma once
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::demolishing {

ENUM(DemolishAction, Init,
     Demolish,        // DemolishData
     FinishDemolish)  // DemolishData

ENUM(DemolishEvent,
     DemolishingStarted,  // int: entity id
     Demolished,          // DemolishData
     UpdateAdjacentToBuildableArea)

struct DemolishData : currency::CurrencyActionData {
  int EntityId = 0;
};

}  // namespace vantor::demolishing
