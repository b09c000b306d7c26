#pragma once
#include "game/Features/RealTimeOperations/Commands/Police/PoliceCommand.h"

namespace vantor::realtimeoperations {

// The special forces shoot at a terrorist from cover.
class CmdShootPerson : public PoliceCommand {
 public:
  CmdShootPerson() : PoliceCommand(CommandType::CMD_SHOOT_PERSON) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
