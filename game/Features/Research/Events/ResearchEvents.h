#pragma once
#include "game/Core/Vectors.h"

namespace vantor::research {

ENUM(ResearchAction, Init,
     CheckNoUpgradeRunning,  // CheckNoUpgradeRunningData
     Upgrade,                // UpgradeEventData
     FinishUpgrade)          // FinishUpgradeData

ENUM(ResearchEvent, Initialized,
     UpgradeLevelChanged,         // int: the upgrade's entity id
     ResearchStateChanged,        // int: the research building's entity id
     UpgradeStarted,              // UpgradeAddedData
     UpgradeFinished,             // UpgradeFinishedData
     UpgradeUpdate,               // UpgradeFinishedData
     AnotherUpgradeRunning,       // AnotherUpgradeRunningData
     UpgradeAdded,                // UpgradeAddedData
     UpgradeDataFound,            // UpgradeData or none
     UpgradeAERewardFactorFound,  // AERewardFactorData
     UpgradeServerRequestSent,
     UpgradeServerResponseReceived,  // UpgradeResponseData after a finish
     UpgradesAvailable,              // bool
     ResetResearchData)

}  // namespace vantor::research
