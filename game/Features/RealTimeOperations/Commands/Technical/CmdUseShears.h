#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Sends a firefighter with the shears to a wreck, a container or a fence.
class CmdUseShears : public Command {
 public:
  CmdUseShears() : Command(CommandType::CMD_USESHEARS) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
