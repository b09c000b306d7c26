#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"

namespace vantor::realtimeoperations {

class Human;

// The base of the commands that a boat or a helicopter carries out from a station of its network.
class StationCommand : public Command {
 public:
  StationCommand(CommandType type, WayPointCategories stations) : Command(type), stations(stations) {}

 protected:
  static Ptr<Human> GetLivingPerson(const CommandContext& context);       // the target, or null
  Obstacle FindObstacleFromStation(const CommandContext& context) const;  // whether another unit is at it, or no station is free
  Obstacle FindObstacleAtStations(const VantorMobileObject& caller) const;
  void DriveToStation(VantorMobileObject& caller, glm::vec3 position) const;  // the free one nearest to a position

 private:
  const WayPointCategories stations;
};

}  // namespace vantor::realtimeoperations
