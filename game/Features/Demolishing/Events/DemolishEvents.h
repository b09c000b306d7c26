#pragma once
#include "game/Core/EventData.h"
#include "game/Core/RecordText.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::demolishing {

ENUM(DemolishAction, Init, Demolish, FinishDemolish)

ENUM(DemolishEvent, DemolishingStarted, Demolished, UpdateAdjacentToBuildableArea)

struct DemolishData : currency::CurrencyActionData {
  int EntityId = 0;

  std::string ToText() const override { return core::RecordText({{"EntityId", EntityId}}); }
};

CARRIES(DemolishAction::Demolish, Ptr<DemolishData>)
CARRIES(DemolishAction::FinishDemolish, Ptr<DemolishData>)

CARRIES(DemolishEvent::DemolishingStarted, int)  // entity id
CARRIES(DemolishEvent::Demolished, Ptr<DemolishData>)

}  // namespace vantor::demolishing
