#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Opens the help page of a unit, and pauses the operation meanwhile.
class CmdOpenInfoScreen : public Command {
 public:
  CmdOpenInfoScreen() : Command(CommandType::CMD_OPENINFOSCREEN) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  void PushActions(const CommandContext& context) const override;
};

}  // namespace vantor::realtimeoperations
