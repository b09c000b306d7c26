#pragma once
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

  static std::optional<Order> Decide(const Unit& unit);
  static std::vector<std::string> GetNeededVehicles(realtimeoperations::ObjectivesKind objective);
};

}  // namespace vantor::test
