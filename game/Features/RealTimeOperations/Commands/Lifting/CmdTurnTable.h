#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// The turntable ladder drives to a house and rescues the person at its window.
class CmdTurnTable : public Command {
 public:
  CmdTurnTable() : Command(CommandType::CMD_TURNTABLE) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
