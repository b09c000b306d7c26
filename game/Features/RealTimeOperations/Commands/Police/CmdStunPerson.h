#pragma once
#include "game/Features/RealTimeOperations/Commands/Police/PoliceCommand.h"

namespace vantor::realtimeoperations {

// The special forces throw a flash grenade at a terrorist from cover.
class CmdStunPerson : public PoliceCommand {
 public:
  CmdStunPerson() : PoliceCommand(CommandType::CMD_STUN_PERSON) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
