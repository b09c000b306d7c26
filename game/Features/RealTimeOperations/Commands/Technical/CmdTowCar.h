#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// The tow truck loads an empty wreck, takes it off the map and comes back.
class CmdTowCar : public Command {
 public:
  CmdTowCar() : Command(CommandType::CMD_TOWCAR) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
