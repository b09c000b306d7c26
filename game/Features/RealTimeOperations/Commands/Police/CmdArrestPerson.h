#pragma once
#include "game/Features/RealTimeOperations/Commands/Police/PoliceCommand.h"

namespace vantor::realtimeoperations {

// A policeman arrests a thug; the special forces arrest a stunned terrorist.
class CmdArrestPerson : public PoliceCommand {
 public:
  CmdArrestPerson() : PoliceCommand(CommandType::CMD_ARREST_PERSON) {}

  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
