#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/FireCommand.h"

namespace vantor::realtimeoperations {

class Human;
class SimpleObject;

// The base of the orders that send a firefighter to a hydrant near the target, to spray it from there.
class HoseCommand : public FireCommand {
 public:
  using FireCommand::FireCommand;

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;

 protected:
  static bool HasHydrant(const CommandContext& context);
  static bool QueueSpraying(const CommandContext& context, bool cooling);

 private:
  static void QueueWayToHydrant(const Ptr<Human>& firefighter, const Ptr<SimpleObject>& hydrant);
};

class CmdExtinguishWithHose : public HoseCommand {
 public:
  CmdExtinguishWithHose() : HoseCommand(CommandType::CMD_EXTINGUISH_HOSE) {}

  bool CheckActive(const Ptr<VantorMobileObject>& caller) const override;
  bool CheckTarget(const CommandContext& context) const override { return IsBurningTarget(context) && HasHydrant(context); }
  bool PushActions(const CommandContext& context) const override;
};

class CmdCoolDownWithHose : public HoseCommand {
 public:
  CmdCoolDownWithHose() : HoseCommand(CommandType::CMD_COOLDOWN_HOSE) {}

  bool CheckActive(const Ptr<VantorMobileObject>& caller) const override;
  bool CheckTarget(const CommandContext& context) const override { return IsCoolableTarget(context) && HasHydrant(context); }
  bool PushActions(const CommandContext& context) const override { return QueueSpraying(context, true); }
};

}  // namespace vantor::realtimeoperations
