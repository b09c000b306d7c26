#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// A police vehicle takes its prisoners away and comes back. They count as arrested from this order on.
class CmdSendArrested : public Command {
 public:
  CmdSendArrested() : Command(CommandType::CMD_SEND_ARRESTED) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
