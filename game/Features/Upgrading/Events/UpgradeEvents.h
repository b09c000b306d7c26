/*
 * Defines the requests and events of upgrading, and CARRIES ties them to the type of data they
 * bring. Handlers must take that same type: UnitSystem, for example, receives ConstructionUpgraded
 * as an int entity id.
 */
#pragma once
#include "game/Core/EventData.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::upgrading {

// Requests to the upgrade system.
ENUM(UpgradeAction, UpgradeConstruction, FinishUpgrade, ClearUpgradeables)

ENUM(UpgradeEvent, UpgradeStarted, ConstructionUpgraded, StartingUpgrade, FinishingUpgrade, UpgradingDisabled, UpgradingEnabled,
     DepotUpgradeIsCheckingApprove, DepotUpgradeApproveResult)

struct UpgradeConstructionData : currency::CurrencyActionData {
  // The construction to upgrade, not the upgrade entity that holds the price.
  int EntityId = 0;
};

struct FinishUpgradeData : Object {
  int EntityId = 0;
};

// The data is shared through Ptr, so the window can wrap this event in a balance check.
CARRIES(UpgradeAction::UpgradeConstruction, Ptr<UpgradeConstructionData>)
CARRIES(UpgradeAction::FinishUpgrade, Ptr<FinishUpgradeData>)

CARRIES(UpgradeEvent::UpgradeStarted, int)
CARRIES(UpgradeEvent::ConstructionUpgraded, int)
CARRIES(UpgradeEvent::StartingUpgrade, int)
CARRIES(UpgradeEvent::FinishingUpgrade, int)
CARRIES(UpgradeEvent::UpgradingDisabled, int)
CARRIES(UpgradeEvent::UpgradingEnabled, int)
CARRIES(UpgradeEvent::DepotUpgradeIsCheckingApprove, int)
CARRIES(UpgradeEvent::DepotUpgradeApproveResult, int)

}  // namespace vantor::upgrading
