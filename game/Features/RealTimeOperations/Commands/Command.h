#pragma once
#include "game/Features/RealTimeOperations/Commands/CommandContext.h"
#include "game/Features/RealTimeOperations/Commands/CommandType.h"

namespace vantor::realtimeoperations {

// An order that the player can give to a unit. There is one object for each, which keeps nothing between its uses.
class Command : public Object {
 public:
  explicit Command(CommandType type) : Type(type) {}

  const CommandType Type;

  virtual bool CheckCaller(const Ptr<VantorMobileObject>& caller) const = 0;              // the unit is offered the command
  virtual bool CheckActive(const Ptr<VantorMobileObject>& caller) const { return true; }  // it can be chosen now
  virtual bool CheckTarget(const CommandContext& context) const { return false; }         // the target suits the caller
  virtual bool PushActions(const CommandContext& context) const = 0;                      // queues the work; false for none
};

}  // namespace vantor::realtimeoperations
