#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// Reserved for walking to a tapped place. It is never offered and queues nothing.
class CmdGoto : public Command {
 public:
  CmdGoto() : Command(CommandType::CMD_GOTO) {}

  bool CheckCaller(const Ptr<VantorMobileObject>& caller) const override;
  void PushActions(const CommandContext& context) const override {}
};

}  // namespace vantor::realtimeoperations
