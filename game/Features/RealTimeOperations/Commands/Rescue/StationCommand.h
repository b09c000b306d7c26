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
  // The target, if it is a living person whom no unit has reserved.
  static Ptr<Human> GetFreePerson(const CommandContext& context);
  // Sends the caller to the free station nearest to a position, unless it is there already. False without a free station.
  bool DriveToStation(VantorMobileObject& caller, glm::vec3 position) const;

 private:
  const WayPointCategories stations;
};

}  // namespace vantor::realtimeoperations
