#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// A unit walks to a usable object and operates it. No unit is offered it; only scripts can give it.
class CmdUseMissionObject : public Command {
 public:
  CmdUseMissionObject() : Command(CommandType::CMD_USEMISSIONOBJECT) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override { return false; }
  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
