#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Calls the rescue dog back to its handler for its treat.
class CmdDogTastyRetreat : public Command {
 public:
  CmdDogTastyRetreat() : Command(CommandType::CMD_DOG_RETREAT) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  Obstacle FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
