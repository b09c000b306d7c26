#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/FireCommand.h"

namespace vantor::realtimeoperations {

class Car;
struct Waypoint;

// The base of the orders for a water cannon, whose vehicle drives within range first if it has to.
class CannonCommand : public FireCommand {
 public:
  using FireCommand::FireCommand;

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;

 protected:
  static bool CanReach(const CommandContext& context);
  static bool QueueSpraying(const CommandContext& context, bool cooling);

 private:
  static bool IsInRange(const Car& vehicle, const VantorGameObject& target, glm::vec3 from);
  static Ptr<Waypoint> FindExtinguishPosition(const Car& vehicle, const VantorGameObject& target);
  static bool QueueDrive(const Ptr<Car>& vehicle, const VantorGameObject& target);
};

class CmdExtinguishWithCannon : public CannonCommand {
 public:
  CmdExtinguishWithCannon() : CannonCommand(CommandType::CMD_EXTINGUISH_CANNON) {}

  bool CheckActive(const Ptr<VantorMobileObject>& caller) const override;
  bool CheckTarget(const CommandContext& context) const override { return IsBurningTarget(context) && CanReach(context); }
  bool PushActions(const CommandContext& context) const override { return QueueSpraying(context, false); }
};

class CmdCoolDownWithCannon : public CannonCommand {
 public:
  CmdCoolDownWithCannon() : CannonCommand(CommandType::CMD_COOLDOWN_CANNON) {}

  bool CheckActive(const Ptr<VantorMobileObject>& caller) const override;
  bool CheckTarget(const CommandContext& context) const override { return IsCoolableTarget(context) && CanReach(context); }
  bool PushActions(const CommandContext& context) const override { return QueueSpraying(context, true); }
};

}  // namespace vantor::realtimeoperations
