#pragma once
#include "game/Features/RealTimeOperations/Objectives/GangsterObjective.h"

namespace vantor::realtimeoperations {

// Arrest every thug and send them away. An injured thug drops out of the count.
class PersonArrestObjective : public GangsterObjective {
 public:
  PersonArrestObjective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind);

  std::vector<CommandType> GetCommands() const override { return {CommandType::CMD_ARREST_PERSON}; }
  // The tactical unit arrests only gunmen.
  std::vector<SquadType> GetUnitsFor(CommandType command) const override { return {SquadType::SQUAD_POLICEMAN}; }

 private:
  bool SetupEventObject(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) override;
};

}  // namespace vantor::realtimeoperations
