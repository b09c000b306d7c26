/*
 * Declares the objective for people in the water. Its commands form a sequence, into the boat and
 * out of it again, while the choice of units is left to Objective::GetUnitsFor.
 */
#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Bring every drowning person ashore.
class PersonDrowningObjective : public Objective {
 public:
  PersonDrowningObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override {
    return {CommandType::CMD_LOAD_PASSENGER_IN_BOAT, CommandType::CMD_UNLOAD_PASSENGER_FROM_BOAT};
  }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
