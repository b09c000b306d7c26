#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// The crane drives to debris or a sunken car and lifts it away.
class CmdLiftDebris : public Command {
 public:
  CmdLiftDebris() : Command(CommandType::CMD_LIFT_DEBRIS) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
