#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Bring down every person who waits at a window.
class WindowPersonObjective : public Objective {
 public:
  WindowPersonObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_TURNTABLE}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
