#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Sends the doctor to treat an injured person or to examine a dead one.
class CmdHealPerson : public Command {
 public:
  CmdHealPerson() : Command(CommandType::CMD_HEAL_PERSON) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
