#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "tests/Support/OperationPlayer.h"

namespace vantor::test {

// What the automatic player decides: which vehicles to call, and what an idle unit does next.
struct OperationPolicy {
  using Unit = OperationPlayer::Unit;
  using Target = OperationPlayer::Target;

  struct Order {
    realtimeoperations::CommandType Command;
    Target On;  // null for a command without a target
  };

  enum class Priority { MostUrgent, LeastUrgent };

  static std::optional<Order> Decide(const Unit& unit, Priority priority = Priority::MostUrgent);
  static std::vector<std::string> GetNeededVehicles(realtimeoperations::ObjectivesKind objective);
  // How many vehicles of a type can work side by side on these objectives. Those that save the most time come first.
  static std::vector<std::pair<std::string, int>> GetUsefulVehicles(const std::vector<Ptr<realtimeoperations::Objective>>& objectives);
};

}  // namespace vantor::test
