#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Sends the paramedics to carry a person whom the doctor has finished with into their ambulance.
class CmdLoadPerson : public Command {
 public:
  CmdLoadPerson() : Command(CommandType::CMD_LOAD_PERSON) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
