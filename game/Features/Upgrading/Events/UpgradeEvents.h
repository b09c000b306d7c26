#pragma once
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::upgrading {

// Requests to the upgrade system. Beside each value stands its data.
ENUM(UpgradeAction,
     UpgradeConstruction,  // UpgradeConstructionData
     FinishUpgrade,        // FinishUpgradeData
     ClearUpgradeables)

// The data is always the construction's entity id (int).
ENUM(UpgradeEvent, UpgradeStarted, ConstructionUpgraded, StartingUpgrade, FinishingUpgrade, UpgradingDisabled, UpgradingEnabled,
     DepotUpgradeIsCheckingApprove, DepotUpgradeApproveResult)

struct UpgradeConstructionData : currency::CurrencyActionData {
  int EntityId = 0;
};

struct FinishUpgradeData : Object {
  int EntityId = 0;
};

}  // namespace vantor::upgrading
