#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Sends the engineer to defuse a bomb.
class CmdDefuse : public Command {
 public:
  CmdDefuse() : Command(CommandType::CMD_DEFUSE) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
