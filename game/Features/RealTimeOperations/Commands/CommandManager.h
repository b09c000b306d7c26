#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"

namespace vantor::realtimeoperations {

// Owns the commands: lists those that a unit is offered, and carries out the chosen one.
class CommandManager : public Object {
 public:
  CommandManager();

  Ptr<Command> GetCommandByType(CommandType type) const;  // null for a type without a command
  Ptr<AvailableCommandList> GetAvailableCommands(const Ptr<VantorMobileObject>& caller) const;
  std::vector<Ptr<Command>> GetAvailableCommandsBySquadType(SquadType type) const;

  void SetCommandToHighlight(const Ptr<Command>& command);  // the selected unit gets it with the next tap on a target
  void OnCommandChosen(const Ptr<Command>& command);        // chosen in the ring menu, for the selected unit
  void ChooseCommand(CommandContext& context, const Ptr<VantorGameObject>& tapped);
  void Execute(const CommandContext& context);
  bool DoCheckSpecialForceTarget(const std::string& specialForce, const Ptr<VantorGameObject>& target) const;

  // While the tutorial runs, blocked commands are shown but cannot be chosen.
  void BlockCommand(CommandType type) { blockedByTutorial.insert(type); }
  void UnBlockedCommand(CommandType type) { blockedByTutorial.erase(type); }
  void UnBlockAllCommands() { blockedByTutorial.clear(); }

 private:
  std::map<CommandType, Ptr<Command>> allCommands;
  std::set<CommandType> blockedByTutorial;
};

}  // namespace vantor::realtimeoperations
