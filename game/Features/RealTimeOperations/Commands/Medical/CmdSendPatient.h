#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Sends a loaded ambulance to the hospital, from where it returns.
class CmdSendPatient : public Command {
 public:
  CmdSendPatient() : Command(CommandType::CMD_SENDPATIENT) {}

  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
