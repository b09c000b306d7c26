#pragma once
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Missions/MissionBase.h"

namespace vantor::realtimeoperations {

// The first scripted mission: the first crews are on their way when the player arrives.
class Mission01 : public MissionBase {
 public:
  void OnHudOpened() override {
    StartObjectives();
    CreateFireTruckOnPath();
    CreateRescueVehicleOnPath();
    CreateRTWOnPath();
  }

 protected:
  void OnPostInit(const Ptr<RealTimeContext>&) override { Logger(this).LogDebug("I'm Working"); }
};

}  // namespace vantor::realtimeoperations
