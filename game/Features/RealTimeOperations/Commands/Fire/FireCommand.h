#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// The base of the orders to put water on something.
class FireCommand : public Command {
 public:
  using Command::Command;

 protected:
  static bool IsBurningTarget(const CommandContext& context);   // burning with its own fire, not its parent's
  static bool IsCoolableTarget(const CommandContext& context);  // not burning, but something else is, and it is flammable
};

}  // namespace vantor::realtimeoperations
