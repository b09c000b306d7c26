#pragma once
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Missions/MissionBase.h"

namespace vantor::realtimeoperations {

// The first scripted mission: the first crews are on their way when the player arrives, and whoever takes a hose also connects it.
class Mission01 : public MissionBase {
 public:
  Mission01() {
    calcPoints.timeMin = 120;
    calcPoints.timeMax = 600;
    calcPoints.allSurvivedBonus = 10000;
    calcPoints.medalPoints = {.diamond = 110000, .platinum = 95000, .gold = 80000, .silver = 50000, .bronze = 1};
  }
  void Begin() override {
    StartObjectives();
    CreateFireTruckOnPath();
    CreateRescueVehicleOnPath();
    CreateRTWOnPath();
  }
  void OnChangeEquipment(EquipmentType type) override {
    if (type == EquipmentType::EQUIP_FIREHOSE) ConnectHydrant();
  }

 protected:
  void OnPostInit() override { Logger(this).LogDebug("I'm Working"); }
};

}  // namespace vantor::realtimeoperations
