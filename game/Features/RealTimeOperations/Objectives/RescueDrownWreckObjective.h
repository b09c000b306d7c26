#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Lift every sunken car out of the water.
class RescueDrownWreckObjective : public Objective {
 public:
  RescueDrownWreckObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_LIFT_DEBRIS}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
