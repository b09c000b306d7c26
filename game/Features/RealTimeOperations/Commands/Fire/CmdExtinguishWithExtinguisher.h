#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/FireCommand.h"

namespace vantor::realtimeoperations {

// Sends a firefighter to a fire with his hand extinguisher.
class CmdExtinguishWithExtinguisher : public FireCommand {
 public:
  CmdExtinguishWithExtinguisher() : FireCommand(CommandType::CMD_EXTINGUISH_EXT) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
