#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/CannonCommand.h"

namespace vantor::realtimeoperations {

// Keeps an object from catching fire with the water cannon of a vehicle or a boat.
class CmdCoolDownWithCannon : public CannonCommand {
 public:
  CmdCoolDownWithCannon() : CannonCommand(CommandType::CMD_COOLDOWN_CANNON) {}

  bool CheckActive(const Ptr<VantorMobileObject>& caller) const override;
  bool CheckTarget(const CommandContext& context) const override { return IsCoolableTarget(context) && CanReach(context); }
  bool PushActions(const CommandContext& context) const override { return QueueSpraying(context, true); }
};

}  // namespace vantor::realtimeoperations
