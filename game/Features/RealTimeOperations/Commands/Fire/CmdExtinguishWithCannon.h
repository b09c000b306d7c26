#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/CannonCommand.h"

namespace vantor::realtimeoperations {

// Puts out a fire with the water cannon of a vehicle or a boat.
class CmdExtinguishWithCannon : public CannonCommand {
 public:
  CmdExtinguishWithCannon() : CannonCommand(CommandType::CMD_EXTINGUISH_CANNON) {}

  Obstacle FindObstacle(const CommandContext& context) const override {
    return IsBurningTarget(context) ? FindObstacleToRange(context) : Obstacle::Unsuitable;
  }
  void PushActions(const CommandContext& context) const override { QueueSpraying(context, false); }
};

}  // namespace vantor::realtimeoperations
