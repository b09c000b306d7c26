#pragma once
#include "game/Features/RealTimeOperations/Commands/Rescue/StationCommand.h"

namespace vantor::realtimeoperations {

// Sends the rescue boat to bring its passengers ashore.
class CmdUnloadPassengerFromBoat : public StationCommand {
 public:
  CmdUnloadPassengerFromBoat() : StationCommand(CommandType::CMD_UNLOAD_PASSENGER_FROM_BOAT, WayPointCategories::RBT_POSITION) {}

  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
