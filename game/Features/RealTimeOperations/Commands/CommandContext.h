#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

class Command;
class VantorGameObject;
class VantorMobileObject;

// One use of a command: who carries it out, and on what.
struct CommandContext {
  Ptr<Command> command;
  Ref<VantorMobileObject> caller;
  Ref<VantorGameObject> target;  // null for commands without a target
};

struct AvailableCommandInfo {
  Ptr<Command> command;
  bool active = false;     // inactive ones are shown, but cannot be chosen
  std::string needs = {};  // a text that tells what keeps the unit from an inactive one

  bool operator==(const AvailableCommandInfo&) const = default;
};

// What the ring menu offers for a unit.
struct AvailableCommandList : Object {
  std::vector<AvailableCommandInfo> availableCommands;
  std::string advice;              // a text that is shown until the player taps; may be empty
  Ptr<Command> FindOrder() const;  // the first that can be chosen, the help page aside; or null if the unit can only wait
};

}  // namespace vantor::realtimeoperations
