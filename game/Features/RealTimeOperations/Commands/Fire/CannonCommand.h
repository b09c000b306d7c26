#pragma once
#include "game/Features/RealTimeOperations/Commands/Fire/FireCommand.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"

namespace vantor::realtimeoperations {

class Car;

// The base of the orders for a water cannon, whose vehicle drives within range first if it has to.
class CannonCommand : public FireCommand {
 public:
  using FireCommand::FireCommand;

  static bool IsInRange(const Car& vehicle, const VantorGameObject& target, glm::vec3 from);

 protected:
  static Obstacle FindObstacleToRange(const CommandContext& context);
  static void QueueSpraying(const CommandContext& context, bool cooling);

 private:
  static WaypointList FindExtinguishPositions(const Car& vehicle, const VantorGameObject& target);
  static Ptr<Waypoint> ChooseStop(const Car& vehicle, const VantorGameObject& target);
};

}  // namespace vantor::realtimeoperations
