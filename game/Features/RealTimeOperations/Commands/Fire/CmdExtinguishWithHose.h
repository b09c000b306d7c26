#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/HoseCommand.h"

namespace vantor::realtimeoperations {

// Sends a firefighter to put out a fire with his hose.
class CmdExtinguishWithHose : public HoseCommand {
 public:
  CmdExtinguishWithHose() : HoseCommand(CommandType::CMD_EXTINGUISH_HOSE) {}

  Obstacle FindObstacle(const CommandContext& context) const override {
    return IsBurningTarget(context) ? FindObstacleToHydrant(context) : Obstacle::Unsuitable;
  }
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
