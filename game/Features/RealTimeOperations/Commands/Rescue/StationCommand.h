#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"

namespace vantor::realtimeoperations {

class Human;

// The base of the commands that a boat or a helicopter carries out from a station of its network.
class StationCommand : public Command {
 public:
  StationCommand(CommandType type, SquadType unit, WayPointCategories stations) : Command(type), unit(unit), stations(stations) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;

 protected:
  // The target, if it is a living person whom no unit has reserved.
  static Ptr<Human> GetFreePerson(const CommandContext& context);
  // Sends the caller to the free station nearest to a position, unless it is there already. Null without a free station.
  Ptr<Waypoint> DriveToStation(VantorMobileObject& caller, glm::vec3 position) const;

 private:
  const SquadType unit;
  const WayPointCategories stations;
};

}  // namespace vantor::realtimeoperations
