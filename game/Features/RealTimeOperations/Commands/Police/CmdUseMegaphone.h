#pragma once
#include "game/Features/RealTimeOperations/Commands/Police/PoliceCommand.h"

namespace vantor::realtimeoperations {

// A policeman sends a gaper away.
class CmdUseMegaphone : public PoliceCommand {
 public:
  CmdUseMegaphone() : PoliceCommand(CommandType::CMD_USE_MEGAPHONE) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
