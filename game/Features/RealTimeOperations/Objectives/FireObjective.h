#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Put out every fire, also those that break out during the operation.
class FireObjective : public Objective {
 public:
  FireObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override {
    return {CommandType::CMD_EXTINGUISH_HOSE, CommandType::CMD_EXTINGUISH_EXT, CommandType::CMD_COOLDOWN_HOSE, CommandType::CMD_CALLPLANE};
  }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
