#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Treat every injured person and take them to hospital. A dead person stays an open target.
class PersonInjuryObjective : public Objective {
 public:
  PersonInjuryObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override {
    return {CommandType::CMD_HEAL_PERSON, CommandType::CMD_LOAD_PERSON, CommandType::CMD_SENDPATIENT};
  }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
  void OnInjured(const Ptr<VantorBaseObject>& target);
};

}  // namespace vantor::realtimeoperations
