#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::backend::research {
struct UpgradeResponseData;
}

namespace vantor::research {

struct AERewardFactorData;
struct AnotherUpgradeRunningData;
struct CheckNoUpgradeRunningData;
struct FinishUpgradeData;
struct UpgradeAddedData;
struct UpgradeData;
struct UpgradeEventData;
struct UpgradeFinishedData;

ENUM(ResearchAction, Init, CheckNoUpgradeRunning, Upgrade, FinishUpgrade)

ENUM(ResearchEvent, Initialized, UpgradeLevelChanged, ResearchStateChanged, UpgradeStarted, UpgradeFinished, UpgradeUpdate,
     AnotherUpgradeRunning, UpgradeAdded, UpgradeDataFound, UpgradeAERewardFactorFound, UpgradeServerRequestSent,
     UpgradeServerResponseReceived)

CARRIES(ResearchAction::CheckNoUpgradeRunning, Ptr<CheckNoUpgradeRunningData>)
CARRIES(ResearchAction::Upgrade, Ptr<UpgradeEventData>)
CARRIES(ResearchAction::FinishUpgrade, Ptr<FinishUpgradeData>)

CARRIES(ResearchEvent::UpgradeLevelChanged, int)   // the upgrade's entity id
CARRIES(ResearchEvent::ResearchStateChanged, int)  // the research building's entity id
CARRIES(ResearchEvent::UpgradeStarted, Ptr<UpgradeAddedData>)
CARRIES(ResearchEvent::UpgradeFinished, Ptr<UpgradeFinishedData>)
CARRIES(ResearchEvent::UpgradeUpdate, Ptr<UpgradeFinishedData>)
CARRIES(ResearchEvent::AnotherUpgradeRunning, Ptr<AnotherUpgradeRunningData>)
CARRIES(ResearchEvent::UpgradeAdded, Ptr<UpgradeAddedData>)
CARRIES(ResearchEvent::UpgradeDataFound, std::optional<Ptr<UpgradeData>>)
CARRIES(ResearchEvent::UpgradeAERewardFactorFound, Ptr<AERewardFactorData>)
CARRIES(ResearchEvent::UpgradeServerResponseReceived, std::optional<Ptr<backend::research::UpgradeResponseData>>)

}  // namespace vantor::research
