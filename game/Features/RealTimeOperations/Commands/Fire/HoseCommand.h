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

  static void QueueWayToHydrant(const Ptr<Human>& firefighter, const Ptr<SimpleObject>& hydrant);

 protected:
  static Obstacle FindObstacleToHydrant(const CommandContext& context);
  static void QueueSpraying(const CommandContext& context, bool cooling);
};

}  // namespace vantor::realtimeoperations
