#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Defuse every bomb of one kind. A bomb that explodes drops out of the count, unless that loses the operation.
class DefuseObjective : public Objective {
 public:
  DefuseObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_DEFUSE}; }
  int GetExplodedCount() const { return explodedCount; }
  int CountSettled() const override { return GetCurrentState(); }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
  void OnExploded(const Ptr<VantorBaseObject>& bomb);

  int explodedCount = 0;
};

}  // namespace vantor::realtimeoperations
