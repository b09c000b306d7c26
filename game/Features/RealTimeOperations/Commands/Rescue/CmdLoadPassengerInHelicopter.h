#pragma once
#include "game/Features/RealTimeOperations/Commands/Rescue/StationCommand.h"

namespace vantor::realtimeoperations {

// Sends the rescue helicopter to winch up a person, fly home and set the person down there.
class CmdLoadPassengerInHelicopter : public StationCommand {
 public:
  CmdLoadPassengerInHelicopter() : StationCommand(CommandType::CMD_LOAD_PASSENGER_IN_HELICOPTER, WayPointCategories::BH_POSITION) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
