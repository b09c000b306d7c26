#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// A crew member walks back to his place at his vehicle; a vehicle calls its crew aboard and drives to its home position.
class CmdRetreat : public Command {
 public:
  CmdRetreat() : Command(CommandType::CMD_RETREAT) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
