/*
 * Declares the objective for wrecks, which a single command serves. Preparing a wreck stays
 * private, because the setup in Objective calls it through the virtual function.
 */
#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

// Tow away every wreck.
class TowCarObjective : public Objective {
 public:
  TowCarObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_TOWCAR}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
