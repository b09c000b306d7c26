#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/CannonCommand.h"

namespace vantor::realtimeoperations {

// Keeps an object from catching fire with the water cannon of a vehicle or a boat.
class CmdCoolDownWithCannon : public CannonCommand {
 public:
  CmdCoolDownWithCannon() : CannonCommand(CommandType::CMD_COOLDOWN_CANNON) {}

  Obstacle FindObstacle(const CommandContext& context) const override {
    return IsCoolableTarget(context) ? FindObstacleToRange(context) : Obstacle::Unsuitable;
  }
  void PushActions(const CommandContext& context) const override { QueueSpraying(context, true); }
};

}  // namespace vantor::realtimeoperations
