#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Winch up every person whom only the helicopter can reach.
class BHRescuePersonObjective : public Objective {
 public:
  BHRescuePersonObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_LOAD_PASSENGER_IN_HELICOPTER}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
