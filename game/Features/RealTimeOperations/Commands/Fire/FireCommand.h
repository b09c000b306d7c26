#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"

namespace vantor::realtimeoperations {

// The base of the orders to put water on something.
class FireCommand : public Command {
 public:
  using Command::Command;

 protected:
  static bool IsBurningTarget(const CommandContext& context);   // and has a fire of its own, not its parent's
  static bool IsCoolableTarget(const CommandContext& context);  // it doesn't burn, but could
};

}  // namespace vantor::realtimeoperations
