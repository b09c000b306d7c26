#include "game/Features/RealTimeOperations/Commands/CommandManager.h"

namespace vantor::realtimeoperations {

CommandManager::CommandManager() {
  const std::initializer_list<Ptr<Command>> commands{
      // Every unit

      // Fire

      // Medical

      // Police

      // Technical

      // Crane and ladder

      // Water and air

  };
  for (const auto& command : commands) allCommands[command->Type] = command;
}

}  // namespace vantor::realtimeoperations
