#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/FireCommand.h"

namespace vantor::realtimeoperations {

// Calls the fire-fighting plane onto a fire.
class CmdCallPlane : public FireCommand {
 public:
  CmdCallPlane() : FireCommand(CommandType::CMD_CALLPLANE) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
