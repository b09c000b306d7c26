#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/HoseCommand.h"

namespace vantor::realtimeoperations {

// Sends a firefighter to keep an object from catching fire with his hose.
class CmdCoolDownWithHose : public HoseCommand {
 public:
  CmdCoolDownWithHose() : HoseCommand(CommandType::CMD_COOLDOWN_HOSE) {}

  Obstacle FindObstacle(const CommandContext& context) const override {
    return IsCoolableTarget(context) ? FindObstacleToHydrant(context) : Obstacle::Unsuitable;
  }
  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
  void PushActions(const CommandContext& context) const override { QueueSpraying(context, true); }
};

}  // namespace vantor::realtimeoperations
