#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Sends the rescue dog to search a spot.
class CmdDogTrack : public Command {
 public:
  CmdDogTrack() : Command(CommandType::CMD_DOG_TRACK) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  Obstacle FindObstacle(const CommandContext& context) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
