#pragma once
#include "game/Features/RealTimeOperations/Commands/Rescue/StationCommand.h"

namespace vantor::realtimeoperations {

// Sends the rescue boat to pick up a drowning person.
class CmdLoadPassengerInBoat : public StationCommand {
 public:
  CmdLoadPassengerInBoat() : StationCommand(CommandType::CMD_LOAD_PASSENGER_IN_BOAT, WayPointCategories::RB_POSITION) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
