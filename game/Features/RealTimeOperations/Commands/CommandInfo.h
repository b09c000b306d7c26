#pragma once
#include "game/Features/RealTimeOperations/Commands/CommandType.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"

namespace vantor::realtimeoperations {

// A command's presentation: name, icons and button.
struct CommandInfo {
  CommandType Type;
  std::string CommandName;                     // a text key
  std::vector<SquadType> SupportedSquadTypes;  // the units whose cards list the command
  bool NeedsTarget;                            // the player taps one; otherwise the command runs at once
  std::string ButtonType;                      // the colour of its button in the ring menu
  std::string RingMenuIconName, HighlightIconName = {};

  bool IsListedFor(SquadType squadType) const;
  std::string GetNeeds() const { return "Order.Needs." + ToName(Type); }  // a text that tells for which targets it is

  // Every command that a unit can get.
  static const std::vector<CommandInfo>& All();
  static const CommandInfo& Get(CommandType type);
};

}  // namespace vantor::realtimeoperations
