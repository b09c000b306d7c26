#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Sends the engineer to repair a defective object.
class CmdRepair : public Command {
 public:
  CmdRepair() : Command(CommandType::CMD_REPAIR) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
