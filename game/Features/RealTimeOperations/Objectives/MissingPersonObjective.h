#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Find every missing person with the rescue dog before they die.
class MissingPersonObjective : public Objective {
 public:
  MissingPersonObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_DOG_TRACK, CommandType::CMD_DOG_RETREAT}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
  void EndSearchIfAllAreFound();
  void OnPersonDied() { Fail(OperationLooseCondition::MAX_PERSON_DIED); }
};

}  // namespace vantor::realtimeoperations
