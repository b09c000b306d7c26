/*
 * Binds an objective to the adding and removal of defects, offers the repair command for it and
 * prepares its scene targets through the base class hook.
 */
#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Repair every defect of one kind.
class DefectObjective : public Objective {
 public:
  DefectObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_REPAIR}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
