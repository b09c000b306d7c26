#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/CannonCommand.h"

namespace vantor::realtimeoperations {

// Puts out a fire with the water cannon of a vehicle or a boat.
class CmdExtinguishWithCannon : public CannonCommand {
 public:
  CmdExtinguishWithCannon() : CannonCommand(CommandType::CMD_EXTINGUISH_CANNON) {}

  bool CheckActive(const Ptr<VantorMobileObject>& caller) const override;
  bool CheckTarget(const CommandContext& context) const override { return IsBurningTarget(context) && CanReach(context); }
  bool PushActions(const CommandContext& context) const override { return QueueSpraying(context, false); }
};

}  // namespace vantor::realtimeoperations
