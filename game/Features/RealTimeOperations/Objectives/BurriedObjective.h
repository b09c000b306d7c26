#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Lift all debris off the persons buried under it.
class BurriedObjective : public Objective {
 public:
  BurriedObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_LIFT_DEBRIS}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
