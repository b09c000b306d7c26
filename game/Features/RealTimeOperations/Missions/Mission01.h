#pragma once
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Missions/MissionBase.h"

namespace vantor::realtimeoperations {

// The first scripted mission.
class Mission01 : public MissionBase {
 protected:
  void OnPostInit(const Ptr<RealTimeContext>&) override { Logger(this).LogDebug("I'm Working"); }
};

}  // namespace vantor::realtimeoperations
