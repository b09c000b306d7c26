/*
 * Binds an objective to the closing and opening of fences, offers the shears commands for it and
 * prepares its scene targets through the hook that the base class calls.
 */
#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Cut open every fence that bars the way.
class CutFenceObjective : public Objective {
 public:
  CutFenceObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_USESHEARS, CommandType::CMD_EQUIP_SHEARS}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
